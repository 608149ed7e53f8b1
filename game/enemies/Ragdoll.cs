/*
 * Switches the bones of a skeleton between rest and free fall. `OnCreate` remembers their pose and
 * the owner's mass; `GoLimp` stops the animator and, after a short delay, hands the bones to
 * physics; `Recover` puts pose and mass back.
 */
namespace Drossen;

/// A skeleton of small bodies, each carried by a bone. It rests while its owner lives, and falls limp with him.
public sealed class Ragdoll : Component
{
    private const float START_DELAY = 0.1f, MASS_REDUCTION_FACTOR = 0.1f;

    internal Animator _animator = null!;
    internal Body _owner = null!;
    private List<Collider> _colliders = [];
    private List<Body> _bodies = [];
    private readonly List<(Transform Bone, Vector3 Position, Quaternion Rotation)> _pose = [];
    private float _originalMass;

    protected override void OnCreate()
    {
        _originalMass = _owner.Mass;
        _colliders = Object.AllBelow<Collider>(inactive: true);
        _bodies = Object.AllBelow<Body>(inactive: true);
        foreach (var bone in Object.AllBelow<Body>(inactive: true).ConvertAll(body => body.Transform))
            _pose.Add((bone, bone.LocalPosition, bone.LocalRotation));
        SetLimp(false);
    }

    public void GoLimp()
    {
        _animator.Enabled = false;
        Run(Fall());
    }

    private IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(START_DELAY);
        // Reckoned from the remembered mass, not the current one, so that it doesn't get lighter
        // with each death: 50 falls as 5 every time.
        _owner.Mass = _originalMass * MASS_REDUCTION_FACTOR;
        SetLimp(true);
    }

    /// Ready for another life.
    public void Recover()
    {
        // A fall that still waits out its delay would otherwise make the revived body limp again.
        StopAll();
        SetLimp(false);
        _owner.Mass = _originalMass;
        foreach (var (bone, position, rotation) in _pose)
            (bone.LocalPosition, bone.LocalRotation) = (position, rotation);
    }

    private void SetLimp(bool limp)
    {
        foreach (var collider in _colliders)
            collider.Enabled = limp;
        foreach (var body in _bodies)
            body.IsKinematic = !limp;
    }
}
