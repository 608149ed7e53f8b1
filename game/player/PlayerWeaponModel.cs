namespace Drossen;

/// A carried weapon; its muzzle is where shots leave it.
public sealed class PlayerWeaponModel : Component
{
    internal Transform _shootStartPoint = null!;

    public Transform shootStartPoint => _shootStartPoint;
}
