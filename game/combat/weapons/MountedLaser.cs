namespace Drossen;

/// <summary>A laser that nobody holds.</summary>
public abstract class MountedLaser : Component, IShooter
{
    internal Gun _laser = null!;
    internal Transform _shootStartPoint = null!;
    internal AudioSource _audioSource = null!;

    public Transform ShootStartPoint => _shootStartPoint;
    public float Heading => 0;
    public virtual Vector3 AimingDirection => _shootStartPoint.Forward;
    public AudioSource AudioSource => _audioSource;

    /// <summary>Whether a place lies in the way of the beam, be it on or off.</summary>
    protected bool IsInLine(Vector3 place)
    {
        const float GIRTH = 2;
        var there = _shootStartPoint.ToLocal(place with { Y = _shootStartPoint.Position.Y });
        return MathF.Abs(there.X) < GIRTH && there.Z is > 0 and < LaserRifleRay.MAX_LASER_LENGTH && !Physics.Ray(_shootStartPoint.Position, _shootStartPoint.Forward, there.Z, Layers.Mask("Environment"), out _);
    }

    protected override void OnStart() => _laser.Init(this, ammo: -1, isPlayerPrimaryWeapon: false);
}
