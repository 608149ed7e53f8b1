namespace Drossen;

/// What was ever found, in any run.
public sealed class UnlockedItemsDataVO
{
    public List<string> items = [];
}

/// The bosses beaten in this run: "Zuze", "GiantEye", "Heart", "Brain".
public sealed class DefeatedBossesDataVO
{
    public List<string> bosses = [];
}

/// The ids behind the collection achievements.
public sealed class PersistentAchDataVO
{
    public List<string> foundShootingWeapons = [], foundMeleeWeapons = [];
    public List<string> consoleImagesOpen = [];         // always empty
    public List<string> portableRadioFullyListened = [], usedDevices = [], usedGadgets = [];
}

public sealed class SingleRunStatsDataVO
{
    public int gameplayTime;                            // seconds
    public int maleVolunteersDeceased, femaleVolunteersDeceased;
    public int roundsFired, totKills;
    public float accuracySum;                           // always 0
    public float newAccuracy;                           // the sum of the samples, in percent
    public int newAccuracyDivider;                      // their number
}

/// The kills of each kind of enemy over all runs.
public sealed class CompendiumProgressDataVO
{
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

public sealed class CompendiumProgressItemVO
{
    public string id = "";
    public int killed;

    public CompendiumProgressItemVO() { }

    public CompendiumProgressItemVO(string id, int killed = 0)
    {
        this.id = id;
        this.killed = killed;
    }
}
