namespace Drossen;

/// Fires wherever its muzzle points.
public sealed class LaserTrapLaser : Component, IShooter
{
    internal Gun _laser = null!;
    internal Transform _shootStartPoint = null!;
    internal AudioSource _audioSource = null!;

    public Transform shootStartPoint => _shootStartPoint;
    public float angle => 0;
    public Vector3 aimingDirection => _shootStartPoint.Forward;
    public AudioSource audioSource => _audioSource;
    public bool triggerPulled => _laser.triggerPulled;

    protected override void OnStart() => _laser.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);

    public void PullTrigger() => _laser.PullTrigger();
    public void ReleaseTrigger() => _laser.ReleaseTrigger();
}
