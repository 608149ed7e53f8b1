/*
 * The guns built on AutomaticGun differ here only in the sounds they pass to it.
 */
namespace Drossen;

public sealed class AmericanAutomaticRifle() : AutomaticGun("Weapons/american-automatic-rifle-loop", "Weapons/american-automatic-rifle-end");

public sealed class AutomaticRifleCal762x39() : AutomaticGun("Weapons/automatic-rifle-762x39-loop", "Weapons/automatic-rifle-762x39-end");

public sealed class MagnusMachineGun() : AutomaticGun("Weapons/magnus-machine-gun-shoot-loop", "Weapons/n60-end");

/// <summary>
/// With no end sound, ReleaseTrigger only switches looping off and lets the current pass play out.
/// </summary>
public sealed class HammerGun() : AutomaticGun("Weapons/hammer-gun-loop");

/// <summary>Mounted: whoever mans the turret fires it.</summary>
public sealed class MachineGunForInteractableTurret : MachineGun;
