namespace Drossen;

public abstract partial class AbstractAimingWeapon : Component;
