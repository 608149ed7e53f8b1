using Silk.NET.OpenGL;

namespace Engine;

/// <summary>All that a view shows, sorted into as few draw calls as can be.</summary>
internal sealed partial class DrawList
{
    /// <summary>More characters than this wear their cheap meshes.</summary>
    private const int CROWD = 40;
    /// <summary>Smaller things have only their soft disc.</summary>
    private const float LEAST_CASTER = 2.2f;
    /// <summary>Below all pits there is too little light for shadows.</summary>
    private const float DEEP = -9.5f;
    /// <summary>Triangles whose sides are no longer than so many points of the picture are lit at their corners.</summary>
    private const float FINE = 5;
    /// <summary>Of the middle of the view.</summary>
    private const float NEAR = 18, GIRTH = 3;

    /// <summary>Seldom seen in a level's first moments, but in what is opened over it.</summary>
    private static readonly Pass[] _latePasses = [Pass.FineModel, Pass.Flat, Pass.Pictured, Pass.SeeThrough, Pass.Mark];

    private readonly List<Batch> _batches = [];
    private readonly GpuBuffer _bones = new(BufferTargetARB.TextureBuffer);
    private readonly RowTexture _boneTexture;
    private Instance[] _items = new Instance[1024];
    private Vector4[] _rows = new Vector4[4096];
    private int _rowCount, _characters;
    private bool _isCrowd, _isPlain;
    private Frustum? _spot;
    private View? _view;
    private Quality? _warm;
    private readonly Wilderness.Taker _addPlant;

    internal DrawList() => (_boneTexture, _addPlant) = (new(_bones), AddPlant);

    internal void Collect(View view)
    {
        foreach (var batch in _batches)
            batch.Clear();
        _batches.Clear();
        _isCrowd = _characters > (_isCrowd ? CROWD * 3 / 4 : CROWD);
        _isPlain = view.IsPlain;
        _view = view;
        _rowCount = _characters = 0;
        _spot = Lamps.Spot is { } light ? new(light) : null;
        var style = view.Frustum.Sees(Layers.Default) ? LightPlan.Style : null;
        // Roofs before what they hide.
        if (style is { Outside: null })
            AddOutside(view, style);
        foreach (var renderer in Renderer.All)
            // A little more than is seen: its shadow may reach into the picture.
            if (view.Frustum.Sees(renderer.Object.Layer) && view.Frustum.Touches(renderer.Middle, renderer.Radius > LEAST_CASTER ? renderer.Radius + 4 : renderer.Radius))
                Add(renderer);
        // What lies further down after what hides it.
        if (style is { Outside: not null })
            AddOutside(view, style);
        if (style != null)
            LightPlan.Wilderness?.Collect(view, _addPlant);
        foreach (var decal in Decal.All)
            AddMark(view, decal, decal.Material, decal.Size / 2, decal.TextureWindow, decal.Seed);
        foreach (var text in WorldText.All)
            AddMark(view, text, text.Ink, text.Reach, new(1, 1, 0, 0), 0);
        if (style != null && _warm != Quality.Now)
            WarmUp();
        Upload();
    }

    /// <summary>Drivers finish a shader when it first draws: the first bag that is opened would be felt. Nothing is seen of this.</summary>
    private void WarmUp()
    {
        foreach (var pass in _latePasses)
            Find(Marks.Quad, -1, null, pass).Add() = new() { Extra = new(-1, 0, 0, 1) };
        _warm = Quality.Now;
    }

    private void Add(Renderer renderer)
    {
        var model = renderer.Shape;
        var mesh = renderer.Mesh ?? (model != null && IsCoarse(renderer, model) ? model.CheapMesh : model?.Mesh);
        if (mesh == null)
            return;
        var instance = new Instance();
        var matrix = renderer.Transform.DrawnMatrix;
        if (renderer.Bend != default)
            matrix = new Matrix4x4(1, 0, 0, 0, renderer.Bend.X, 1, renderer.Bend.Y, 0, 0, 0, 1, 0, 0, 0, 0, 1) * matrix;
        instance.Place(matrix);
        instance.Extra = new(Pose(renderer, model), MarkNumber(renderer.Mark), renderer.Object.Number * 0.618f % 1, 1);
        instance.Window = renderer.TextureWindow;
        if (renderer.Mark >= ClassMark.Enemy)
            _characters++;

        var caster = renderer.IsUnseen ? mesh : renderer.Mesh == null ? model?.ShadowMesh : mesh.Shade ?? mesh;
        bool isWhole = renderer.MaterialCount <= 1 || mesh.Parts.Length <= 1;
        for (int slot = 0; slot < (isWhole ? 1 : mesh.Parts.Length); slot++)
        {
            if (!isWhole && mesh.Parts[slot].Count == 0)
                continue;
            var material = renderer.MaterialOf(slot);
            instance.Wear(material, renderer.Tint);
            var pass = PassOf(renderer, mesh, material, instance);
            var batch = Find(mesh, isWhole ? -1 : slot, material?.Picture, pass);
            batch.Add() = instance;
            if (renderer.Cast && pass != Pass.SeeThrough && caster == mesh)
                Shade(renderer, batch);
            if (renderer.Mark == ClassMark.Player)
                Find(mesh, isWhole ? -1 : slot, null, Pass.Hidden).Add() = instance;
        }
        if (renderer.Cast && caster != null && caster != mesh && instance.Extra.W == 1)
        {
            var batch = Find(caster, -1, null, Pass.Unseen);
            batch.Add() = instance;
            Shade(renderer, batch);
        }
        if (renderer.Shade > 0)
            AddShade(renderer);
        if (renderer.Mark == ClassMark.Enemy && Vector3.DistanceSquared(renderer.Middle, _view!.Focus) < NEAR * NEAR)
            AddSilhouette(renderer, model?.ShadowMesh ?? mesh, matrix, instance);
    }

    /// <summary>Whether its cheap mesh is enough: at low quality, in a crowd, and for bodies wherever its triangles are hardly larger than the points of a pixelated picture.</summary>
    private bool IsCoarse(Renderer renderer, Model model) =>
        _isPlain || _isCrowd && renderer.Mark == ClassMark.Enemy
        || _view!.IsPixelated && renderer.Mark != ClassMark.Player && (model.Bones.Length > 1 || model.ShowsBodies) && IsFine(model.CheapMesh, renderer);

    /// <summary>Draws enemies that are hidden by the lower wall as a silhouette. It is moved a little towards the camera, so that bodies don't hide themselves.</summary>
    private void AddSilhouette(Renderer renderer, Mesh mesh, Matrix4x4 matrix, Instance instance)
    {
        matrix.Translation += Vector3.Normalize(_view!.Eye - renderer.Middle) * GIRTH;
        instance.Place(matrix);
        Find(mesh, -1, null, Pass.Hidden).Add() = instance;
    }

    /// <summary>What has limbs reaches out of its ball: a body lies beside the place where it stood.</summary>
    private bool IsInPicture(Renderer renderer) => renderer.Shape is { Bones.Length: > 1 } || _view!.Frustum.Touches(renderer.Middle, renderer.Radius);

    private Pass PassOf(Renderer renderer, Mesh mesh, Material? material, in Instance instance) =>
        renderer.IsUnseen ? Pass.Unseen
        : instance.Extra.W < 1 ? Pass.SeeThrough
        : !IsInPicture(renderer) ? Pass.Unseen          // only its shadow is
        : instance.IsFlat && material?.Picture == null ? Pass.Flat
        : mesh.Cloths.Length > 0 ? Pass.Level
        : material?.Picture != null ? Pass.Pictured
        : IsFine(mesh, renderer) ? Pass.FineModel : Pass.Model;

    /// <summary>Without a graphics card a point costs as much as a square of sixteen, however little of it a triangle covers.</summary>
    private bool IsFine(Mesh mesh, Renderer renderer) => mesh.Grain * renderer.Transform.Scale.Y < FINE * _view!.PointAt(renderer.Middle);

    /// <summary>What it was added to last throws its shadow too.</summary>
    private void Shade(Renderer renderer, Batch batch)
    {
        batch.ShadesKey |= renderer.Radius > LEAST_CASTER && renderer.Middle.Y > DEEP;
        if (_spot is { } spot && spot.Touches(renderer.Middle, renderer.Radius))
            batch.PutInSpot();
    }

    private void AddOutside(View view, LevelStyle style)
    {
        var instance = new Instance { Extra = new(-1, 0, 0, 1) };
        instance.Place(OutsideMesh.Place(style, view));
        instance.Wear(null, Color.White);
        Find(OutsideMesh.Of(style), -1, null, Pass.Level).Add() = instance;
    }

    private void AddPlant(Mesh mesh, in Instance instance, bool casts)
    {
        var batch = Find(mesh, -1, null, Pass.Plant);
        batch.ShadesKey |= casts;
        batch.Add() = instance;
    }

    /// <summary>Drawn out away from the lamps nearby.</summary>
    private void AddShade(Renderer renderer)
    {
        var at = renderer.Transform.DrawnPosition;
        var (direction, strength) = LightPlan.At(at);
        var flat = new Vector3(direction.X, 0, direction.Z);
        float length = flat.Length(), reach = MathF.Min(length / MathF.Max(direction.Y, 0.3f), 1.6f) * strength;
        var away = length > 0.01f ? flat / -length : Vector3.UnitZ;
        var instance = new Instance { Extra = new(-1, 0, 0, 1) };
        instance.Place(Marks.OnFloor((at + away * renderer.Shade * reach * 0.6f) with { Y = 0.02f }, away * renderer.Shade * (1 + reach * 0.6f), renderer.Shade * (1 - reach * 0.12f)));
        Find(Marks.Disc, -1, null, Pass.Shade).Add() = instance;
    }

    /// <summary>A flat picture or pattern, seen by who looks along its object's forward direction.</summary>
    private void AddMark(View view, Component owner, Material? material, Vector2 half, Vector4 window, float seed)
    {
        var t = owner.Transform;
        if (material == null || !view.Frustum.Sees(owner.Object.Layer) || !view.Frustum.Touches(t.Position, half.Length() * t.Scale.Y))
            return;
        var instance = new Instance { Extra = new(-1, 0, seed, 1), Window = window };
        var matrix = Matrix4x4.CreateScale(new Vector3(half, 1)) * t.DrawnMatrix;
        // In front of what it lies on.
        matrix.Translation -= t.Forward * 0.03f;
        instance.Place(matrix);
        instance.Wear(material, Color.White);
        Find(material.Picture == null ? Marks.Disc : Marks.Quad, -1, material.Picture, Pass.Mark).Add() = instance;
    }

    private Batch Find(Mesh mesh, int slot, Picture? picture, Pass pass)
    {
        var batch = mesh.Geometry.Batch(slot, picture, pass);
        if (batch.Count == 0)
            _batches.Add(batch);
        return batch;
    }

    /// <summary>Number of the first bone row, or -1 for what has no joints.</summary>
    private int Pose(Renderer renderer, Model? model)
    {
        if (model == null || model.Bones.Length < 2 || renderer.GetAbove<Animator>() is not { } animator)
            return -1;
        var pose = animator.Pose(model);
        if (_rowCount + pose.Length * 3 > _rows.Length)
            Array.Resize(ref _rows, _rows.Length * 2);
        int first = _rowCount;
        foreach (ref readonly var m in pose)
        {
            _rows[_rowCount++] = new(m.M11, m.M21, m.M31, m.M41);
            _rows[_rowCount++] = new(m.M12, m.M22, m.M32, m.M42);
            _rows[_rowCount++] = new(m.M13, m.M23, m.M33, m.M43);
        }
        return first;
    }

    private static float MarkNumber(ClassMark mark) => mark switch { ClassMark.Player => 1, ClassMark.Enemy => 0.7f, ClassMark.Pickup => 0.4f, _ => 0 };

    private void Upload()
    {
        int count = 0;
        foreach (var batch in _batches)
        {
            while (count + batch.Count > _items.Length)
                Array.Resize(ref _items, _items.Length * 2);
            batch.Start = count;
            batch.Items.CopyTo(_items.AsSpan(count));
            count += batch.Count;
        }
        MeshStore.Show(_batches, _items.AsSpan(0, count));
        _bones.Write<Vector4>(_rows.AsSpan(0, Math.Max(_rowCount, 1)));
    }
}
