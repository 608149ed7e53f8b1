/*
 * Names the loop and end sounds of each scattering gun; Stim shares its end with Type99SMG.
 */
namespace Drossen;

public sealed class Muzi() : ScatteringGun("Weapons/muzi-loop", "Weapons/muzi-end");

public sealed class Type99SMG() : ScatteringGun("Weapons/type99smg-loop", "Weapons/type99smg-end");

public sealed class Stim() : ScatteringGun("Weapons/stim-shoot-loop", "Weapons/type99smg-end");
