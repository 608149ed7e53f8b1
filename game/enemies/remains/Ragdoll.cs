namespace Drossen;

/// <summary>A skeleton of small bodies that takes the bones over when its owner dies.</summary>
public sealed class Ragdoll : Component
{
    private const float START_DELAY = 0.1f, FALL_DURATION = 3;

    internal readonly record struct Limb(string Bone, Body Body, Weld Joint, Body? HangsOn);

    internal Animator _animator = null!;
    internal Body _owner = null!;
    /// <summary>The parts of the skeleton, from the hips outward.</summary>
    internal List<Limb> _limbs = [];

    protected override void OnCreate() => PutAway();

    public void GoLimp() => Run(Fall());

    private IEnumerator<Wait> Fall()
    {
        yield return Wait.Seconds(START_DELAY);
        foreach (var limb in _limbs)
        {
            var bone = _animator.Bone(limb.Bone);
            (limb.Body.Transform.Position, limb.Body.Transform.Rotation) = (bone.Position, bone.Rotation);
        }
        foreach (var limb in _limbs)
        {
            limb.Body.Object.Active = true;
            limb.Joint.To = limb.HangsOn;
            limb.Body.Velocity = _owner.Velocity * Rng.Range(0.4f, 0.8f);
            _animator.Bone(limb.Bone).Follows = limb.Body.Object;
        }
        yield return Wait.Seconds(FALL_DURATION);
        PutAway();      // the bones stay where they are
    }

    /// <summary>Ready for another life.</summary>
    public void Recover()
    {
        StopAll();
        PutAway();
        foreach (var limb in _limbs)
            _animator.Bone(limb.Bone).Follows = null;
    }

    private void PutAway()
    {
        foreach (var limb in _limbs)
        {
            limb.Joint.To = null;
            limb.Body.Object.Active = false;
        }
    }
}
