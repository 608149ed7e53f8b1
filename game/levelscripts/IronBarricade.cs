/*
 * Starts out whole, with the colliders of the wreck switched off, and swaps them for the block
 * when its drilling machine touches the trigger.
 */
namespace Drossen;

/// <summary>A barricade that only its drilling machine can break.</summary>
public sealed class IronBarricade : Component
{
    internal Animator _animator = null!;
    /// <summary>The colliders of the broken barricade.</summary>
    internal SceneObject _staticColliders = null!;
    internal SceneObject _block = null!;
    internal SceneObject _drillingMachineCollider = null!;
    internal ParticleSystem _smokePS = null!;

    protected override void OnCreate() => _staticColliders.Active = false;

    protected override void OnTriggerEnter(Collider other)
    {
        // An active _block also means "not broken yet", so the breach runs once. The machine must
        // share this object's root, which keeps another barricade's machine from counting.
        if (!_block.Active || other.Object.Root != Object.Root || other.Object.GetAbove<MovingDrillingMachine>()?.Object != _drillingMachineCollider)
            return;
        _animator.Trigger("breach");
        _block.Active = false;
        _staticColliders.Active = true;
        _smokePS.Play();
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/iron-barricade-breached", 2);
    }
}
