/*
 * Two rifles that choose only their shot and bolt sounds; AbstractAimingWeapon does the rest.
 */
namespace Drossen;

public sealed class BoltActionRifle303() : AbstractAimingWeapon("Weapons/bolt-action-rifle-303", "Weapons/bolt-action-rifle-303-bolt-action");

public sealed class SniperRifle() : AbstractAimingWeapon("Weapons/sniper-rifle-shot", "Weapons/sniper-rifle-bolt-action");
