/*
 * Keeps a pooled drone circling the player and firing, and drops it when its ammunition is spent.
 * The inherited search takes enemies within a radius of the drone itself, but `Eye` tests the
 * walls from the player's position. After `Dismiss` the inherited frame loop no longer calls
 * `Attend`, so physics alone moves the drone until `ReturnLater` pools it.
 */
namespace Drossen;

/// <summary>Circles the volunteer and fires at whom he can see. Once it is empty it falls, and lies there for a while.</summary>
public sealed class Drone : ArmedGadget
{
    private const float ADD_BACK_TO_POOL_DELAY = 10, MIN_SPIN = 250, MAX_SPIN = 500;

    internal AudioSource _loopAudiosource = null!;
    internal Body _body = null!;
    internal BoxCollider _boxCollider = null!;
    internal SceneObject _lightsOn = null!;
    private float _yaw;
    private Vector3 _aimingDirection;

    public override float Heading => Transform.Yaw;
    public override Vector3 AimingDirection => _aimingDirection;
    protected override bool HidesAmmo => true;
    protected override Vector3 Eye => PlayerMain.Instance.Transform.Position;

    protected override void OnEnable()
    {
        base.OnEnable();
        SetFlying(true);
        SfxManager.Instance.Play(_loopAudiosource, "Gadgets/drone-loop", loop: true);
        // Checked at each deployment, so it does not matter which of the three kinds comes last.
        if (Scenes.Find("LaserRifleLightDrone") != null && Scenes.Find("PlasmaRifleDrone") != null && Scenes.Find("MachineGunDrone") != null)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_AllDrones);
    }

    /// <summary>
    /// In flight `Hover` sets the position, so gravity and the collider are off; for the fall all
    /// three settings are reversed.
    /// </summary>
    private void SetFlying(bool flies)
    {
        _lightsOn.Active = flies;
        (_body.IsKinematic, _body.UseGravity, _boxCollider.Enabled) = (flies, !flies, !flies);
    }

    protected override void Attend(AbstractEnemy? target)
    {
        var player = PlayerMain.Instance;
        // Subtracts the turn that `FlashlightDrone` adds, so the two circle in opposite
        // directions.
        _yaw -= DroneFlight.Turn;
        DroneFlight.Hover(Transform, player.Transform, _yaw);
        if (target != null)
            _aimingDirection = Misc.Direction(Transform.Position, target.Transform.Position);
        // With nobody to shoot at, it looks where the player aims.
        Transform.Rotation = Angle.Look(target != null ? _aimingDirection : player.AimingDirection);
        HoldTrigger(target != null);
    }

    protected override void Dismiss()
    {
        base.Dismiss();
        // `OnEnable` puts it back on the player's layer at the next deployment.
        Object.SetLayerBelow(Layers.Number("CollidingWithFloor"));
        // Has to come before the spin, since a kinematic body does not react to torque.
        SetFlying(false);
        _body.Spin(new(Rng.Range(MIN_SPIN, MAX_SPIN)));
        SfxManager.Instance.Stop(_loopAudiosource);
        Run(ReturnLater());
    }

    private IEnumerator<Wait> ReturnLater()
    {
        yield return Wait.Seconds(ADD_BACK_TO_POOL_DELAY);
        GadgetsPool.Instance.AddToPool(Object);
    }
}
