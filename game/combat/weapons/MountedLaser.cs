namespace Drossen;

/// A laser that nobody holds.
public abstract class MountedLaser : Component, IShooter
{
    internal Gun _laser = null!;
    internal Transform _shootStartPoint = null!;
    internal AudioSource _audioSource = null!;

    public Transform shootStartPoint => _shootStartPoint;
    public float angle => 0;
    public virtual Vector3 aimingDirection => _shootStartPoint.Forward;
    public AudioSource audioSource => _audioSource;

    protected override void OnStart() => _laser.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);
}
