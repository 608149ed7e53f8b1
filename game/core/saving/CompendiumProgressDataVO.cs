/*
 * Counts kills per compendium id, beginning with a list of entries at zero, so that a fresh record
 * already has one for each id named here.
 */
namespace Drossen;

/// <summary>The kills of each kind of enemy over all runs.</summary>
public sealed class CompendiumProgressDataVO
{
    /// <summary>
    /// The 24 ids are plain strings that the compiler can't check: a misspelt one is simply another
    /// entry.
    /// </summary>
    public List<CompendiumProgressItemVO> items =
    [
        new("CompendiumDrossen"), new("CompendiumMiniSpider"), new("CompendiumShootingDrossen"), new("CompendiumSpider"),
        new("CompendiumHand"), new("CompendiumKamikazeDrossen"), new("CompendiumZombieBigDrossen"), new("CompendiumWorm"),
        new("CompendiumZuze"), new("CompendiumScientistDrossen"), new("CompendiumMaggot"), new("CompendiumMutatedDrossen"),
        new("CompendiumSpore"), new("CompendiumBipedMonster"), new("CompendiumEye"), new("CompendiumBigShootingDrossen"),
        new("CompendiumScissors"), new("CompendiumGiantEye"), new("CompendiumBloatedDrossen"), new("CompendiumPlant"),
        new("CompendiumBladedDrossen"), new("CompendiumSixArmedDrossen"), new("CompendiumHeart"), new("CompendiumBrain"),
    ];
}
