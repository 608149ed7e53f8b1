namespace Drossen;

public abstract partial class AbstractWeapon : Component;
