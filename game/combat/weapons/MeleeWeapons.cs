/*
 * Gives each melee weapon its own type and hands the name of its swing sound to
 * AbstractMeleeWeapon, which holds the behaviour. The sound axe-swing serves both axes, the
 * pickaxe and the shovel, so replacing it changes all four.
 */
namespace Drossen;

// They differ by their records; some share a sound.

public sealed class IronPipe() : AbstractMeleeWeapon("iron-pipe-swing");

public sealed class Hammer() : AbstractMeleeWeapon("iron-pipe-swing");

public sealed class Katana() : AbstractMeleeWeapon("katana-swing");

public sealed class KitchenKnife() : AbstractMeleeWeapon("cleaver-swing");

public sealed class Cleaver() : AbstractMeleeWeapon("cleaver-swing");

public sealed class Machete() : AbstractMeleeWeapon("machete-swing");

public sealed class ModernAxe() : AbstractMeleeWeapon("axe-swing");

public sealed class OldAxe() : AbstractMeleeWeapon("axe-swing");

public sealed class Pickaxe() : AbstractMeleeWeapon("axe-swing");

public sealed class Shovel() : AbstractMeleeWeapon("axe-swing");

public sealed class Crowbar() : AbstractMeleeWeapon("crowbar-swing");
