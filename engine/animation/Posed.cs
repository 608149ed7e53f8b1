/*
 * Turns what the layers play into one matrix for each bone. Compute blends the layers into poses
 * relative to rest, adds what the handles set, and has Place work them out from parent to child in
 * the space of the model. Follow and Hold then overrule single bones and place those below them
 * again. All of it relies on a parent standing before its children in the array of bones.
 */
namespace Engine;

/// <summary>A model as an animator holds it.</summary>
internal sealed class Posed(Model model)
{
    /// <summary>
    /// Scratch space for all models, so no two may be computed at the same time.
    /// </summary>
    private static BonePose[] _pose = new BonePose[64], _other = new BonePose[64];

    private Bone[] _bones = [];
    private Quaternion[] _turns = [];
    private Vector3[] _places = [];
    private float[] _sizes = [];

    internal Model Model => model;
    internal Matrix4x4[] Matrices { get; private set; } = [];
    internal long Frame = -1;

    internal (Vector3 Place, Quaternion Turn) Of(int bone) => (_places[bone], _turns[bone]);

    internal void Compute(Animator animator, ReadOnlySpan<Playing> layers, AnimationController? controller, List<BoneHandle> handles)
    {
        Fit(model.Bones);
        var pose = _pose.AsSpan(0, _bones.Length);
        // The last model computed has left its pose here.
        pose.Fill(BonePose.Rest);
        for (int i = 0; i < layers.Length; i++)
            layers[i].Apply(_bones, pose, _other.AsSpan(0, _bones.Length), controller!.Layers[i].Adds);
        // On top of the clips; handles go by name, and one whose bone the model lacks is skipped.
        foreach (var handle in handles)
            if (model.BoneNumber(handle.Name) is >= 0 and var bone)
                pose[bone] = pose[bone].With(handle.Own);
        for (int i = 0; i < _bones.Length; i++)
            Place(i, pose[i]);
        foreach (var handle in handles)
            if (handle.Leader is { } leader && model.BoneNumber(handle.Name) is >= 0 and var bone)
                Follow(animator, bone, leader, pose);
        // After the leaders, since Follow places the bones below again and would undo a grip
        // there.
        foreach (var handle in handles)
            if (handle.Grip is { } grip && model.BoneNumber(handle.Name) is >= 0 and var bone)
                Hold(animator, bone, grip, pose);
    }

    /// <summary>How a clip holds these bones at one moment.</summary>
    internal static Matrix4x4[] Frozen(Bone[] bones, Clip clip, float time)
    {
        // Needs no model, as Fit, Place and the clip use only the bones.
        var posed = new Posed(null!);
        posed.Fit(bones);
        var pose = new BonePose[bones.Length];
        // The clip sets only bones that it names, and a default pose would have size 0.
        Array.Fill(pose, BonePose.Rest);
        clip.Apply(bones, pose, time, false);
        for (int i = 0; i < bones.Length; i++)
            posed.Place(i, pose[i]);
        return posed.Matrices;
    }

    private void Fit(Bone[] bones)
    {
        if (_bones == bones)
            return;
        _bones = bones;
        int count = _bones.Length;
        (_turns, _places, _sizes, Matrices) = (new Quaternion[count], new Vector3[count], new float[count], new Matrix4x4[count]);
        // This replaces the shared arrays, so spans of them must be taken after Fit.
        if (count > _pose.Length)
            (_pose, _other) = (new BonePose[count], new BonePose[count]);
    }

    private void Place(int i, in BonePose own)
    {
        var bone = _bones[i];
        if (bone.Parent < 0)
            (_turns[i], _places[i], _sizes[i]) = (own.Turn, bone.Place + own.Shift, own.Size);
        else
        {
            int parent = bone.Parent;
            _turns[i] = _turns[parent] * own.Turn;
            // With a parent of size 2 at height 1, unturned and resting there, a child that rests
            // at 1.5 comes to 1 + .5 * 2 = 2.
            _places[i] = _places[parent] + Vector3.Transform((bone.Place - _bones[parent].Place + own.Shift) * _sizes[parent], _turns[parent]);
            _sizes[i] = _sizes[parent] * own.Size;
        }
        SetMatrix(i);
    }

    private void SetMatrix(int i)
    {
        var matrix = Matrix4x4.CreateFromQuaternion(_turns[i]);
        if (_sizes[i] != 1)
            matrix = Matrix4x4.CreateScale(_sizes[i]) * matrix;
        // Vertices are given as the model rests, so this makes the resting place of the bone land
        // on its present one.
        matrix.Translation = _places[i] - Vector3.TransformNormal(_bones[i].Place, matrix);
        Matrices[i] = matrix;
    }

    /// <summary>The bone goes where an object is, and takes along what hangs on it.</summary>
    private void Follow(Animator animator, int bone, SceneObject leader, Span<BonePose> pose)
    {
        _places[bone] = animator.Transform.ToLocal(leader.Transform.Position);
        _turns[bone] = Quaternion.Inverse(animator.Transform.Rotation) * leader.Transform.Rotation;
        SetMatrix(bone);
        // The bone itself is left out, as Place would put it back where the clip has it.
        for (int i = bone + 1; i < _bones.Length; i++)
            if (_bones[i].Parent >= bone && IsBelow(i, bone))
                Place(i, pose[i]);
    }

    private void Hold(Animator animator, int bone, Reach grip, Span<BonePose> pose)
    {
        var to = animator.Transform.ToLocal(grip.Place);
        // A shin that the model lacks is treated like none: the bone stretches.
        int shin = grip.Shin == null ? -1 : model.BoneNumber(grip.Shin);
        if (shin < 0)
            Point(bone, grip.Tip, to, stretches: true);
        else
        {
            var rest = _bones[shin].Place;
            Point(bone, rest, Knee(_places[bone], to, Vector3.Distance(_bones[bone].Place, rest) * _sizes[bone], Vector3.Distance(rest, grip.Tip) * _sizes[bone]));
            // Moves the shin to the end of the turned thigh, from where it is then pointed at the
            // goal.
            Place(shin, pose[shin]);
            Point(shin, grip.Tip, to, stretches: true);
        }
        // The shin is left out, or it would lose its new turn and stretch.
        for (int i = bone + 1; i < _bones.Length; i++)
            if (i != shin && IsBelow(i, bone))
                Place(i, pose[i]);
    }

    /// <summary>Turns it from how it rests, so that this point of it lies that way.</summary>
    private void Point(int bone, Vector3 point, Vector3 to, bool stretches = false)
    {
        const float MOST = 1.3f;
        Vector3 rest = point - _bones[bone].Place, way = to - _places[bone];
        _turns[bone] = Angle.Between(rest, way);
        // Resting length .5 and a way of .6 give 1.2. A way of 1 gives 1.3, and the tip stops
        // short at .65.
        if (stretches)
            _sizes[bone] = Math.Clamp(way.Length() / rest.Length(), 1 / MOST, MOST);
        SetMatrix(bone);
    }

    /// <summary>Above the line from the hip to the foot.</summary>
    private static Vector3 Knee(Vector3 hip, Vector3 foot, float thigh, float shin)
    {
        var way = foot - hip;
        float length = Math.Clamp(way.Length(), 0.01f, thigh + shin);
        way = Vector3.Normalize(way);
        // By the law of cosines: thigh and shin .5 with the foot .8 away give .4 along the line
        // and a knee .3 off it. A foot out of reach gives a straight leg.
        float along = Math.Clamp((thigh * thigh - shin * shin + length * length) / (2 * length), -thigh, thigh);
        // The part of up that is square to the leg; an upright leg has none, so its knee goes
        // towards +Z.
        var up = Vector3.UnitY - way * way.Y;
        return hip + way * along + (up.LengthSquared() < 1e-6f ? Vector3.UnitZ : Vector3.Normalize(up)) * MathF.Sqrt(thigh * thigh - along * along);
    }

    /// <summary>
    /// Parents have lower numbers, so the climb can end as soon as it reaches or passes `above`.
    /// </summary>
    private bool IsBelow(int bone, int above)
    {
        while (bone > above)
            bone = _bones[bone].Parent;
        return bone == above;
    }
}
