/*
 * Each gun passes BulletGun its sound and, where the defaults don't suit, the volume, sound timing
 * and kind of blow.
 */
namespace Drossen;

public sealed class OldRevolver() : BulletGun("Weapons/old-revolver");

public sealed class Revolver357() : BulletGun("Weapons/357magnum");

/// <summary>
/// Shares its sound with Revolver357 and differs in the volume, 2.5 instead of 1.
/// </summary>
public sealed class HighCaliberRevolver() : BulletGun("Weapons/357magnum", 2.5f);

public sealed class RifleCal22() : BulletGun("Weapons/rifleCal22");

public sealed class LFA() : BulletGun("Weapons/lfa", 1.2f);

public sealed class Nailgun2Barrels() : BulletGun("Weapons/nailgun4barrels-shoot", 0.65f, ignoreMinTimePassed: true, kind: BlowKind.Nail);

public sealed class Nailgun4Barrels() : BulletGun("Weapons/nailgun4barrels-shoot", 0.65f, ignoreMinTimePassed: true, kind: BlowKind.Nail);
