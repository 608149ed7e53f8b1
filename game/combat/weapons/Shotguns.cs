/*
 * Configures three shotguns through constructor arguments alone; a larger first number widens the
 * fan.
 */
namespace Drossen;

public sealed class PumpActionShotgunCal12() : Shotgun(8, "Weapons/shotgun");

public sealed class RevolverShotgun() : Shotgun(12, "Weapons/revolver-shotgun");

public sealed class DoubleBarreledShotgun() : Shotgun(25, "Weapons/double-barreled-shotgun-shot", 0.75f, ignoreMinTimePassed: true);
