namespace Drossen;

/// <summary>A carried weapon: its muzzle, where shots leave it, and their fire.</summary>
public sealed class PlayerWeaponModel : Component
{
    internal Transform _shootStartPoint = null!;
    internal ParticleSystem _shootSparks = null!;

    public Transform ShootStartPoint => _shootStartPoint;
    public ParticleSystem ShootSparks => _shootSparks;
}
