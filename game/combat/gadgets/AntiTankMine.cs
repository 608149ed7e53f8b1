/*
 * Blinks and beeps from the moment it is placed, and after one second explodes when somebody from
 * another side enters its trigger. `Init` has to run at each deployment: it sets the owner, whose
 * layer decides who is spared, and starts the blinking and the arming side by side. `_armed` links
 * the arming to the trigger test, and exploding returns the mine to the pool.
 */
namespace Drossen;

/// <summary>Arms itself after a second, and explodes under anybody who is not on its owner's side.</summary>
public sealed class AntiTankMine : AbstractProjectile
{
    private const int DAMAGE = 450;
    internal const float EXPLOSION_RADIUS = 10;
    private const float BLINK_INTERVAL = 0.5f, SET_ARMED_TIME = 1;

    internal SceneObject _emissive = null!;
    internal AudioSource _audioSource = null!;
    private bool _armed;

    public void Init(IShooter owner)
    {
        SetOwner(owner);
        PassThroughOwnSide();
        Transform.Angles = Transform.Angles with { Y = owner.Heading + Rng.Range(0, 359) };
        Run(Blink());
        Run(Arm());
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(BLINK_INTERVAL);
            _emissive.Active = !_emissive.Active;
            // Beeps only when the light goes on, so with a flip every 0.5 seconds there is one
            // beep a second.
            if (_emissive.Active)
                SfxManager.Instance.PlayOneShot(_audioSource, "Gadgets/anti-tank-mine-beep");
        }
    }

    private IEnumerator<Wait> Arm()
    {
        ArmingBar.Show(Object, SET_ARMED_TIME);
        yield return Wait.Seconds(SET_ARMED_TIME);
        _armed = true;
    }

    protected override void OnTriggerEnter(Collider other)
    {
        int layer = other.Object.Layer;
        // `_armed` is read at the moment of entry, so an entry during the first second has no
        // effect.
        if (_armed && CollidingWithKillable(layer) && layer != _ownerLayer && other.GetAbove<IKillable>() != null)
            Explode();
    }

    private void Explode()
    {
        // `Init` replaces only the Y angle, so a tilt left here would carry over to the next
        // deployment.
        Transform.LocalRotation = Quaternion.Identity;
        MiscPool.Instance.GetFromPool<Explosion>("Explosion")?.Init(Transform.Position, Object, DAMAGE, EXPLOSION_RADIUS, false);
        GadgetsPool.Instance.AddToPool(Object);
    }

    /// <summary>
    /// The object is used again, and each deployment must wait its own second.
    /// </summary>
    protected override void OnDisable() => _armed = false;
}
