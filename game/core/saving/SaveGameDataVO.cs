namespace Drossen;

/// <summary>The saved game of a run. Names and order are those of the file.</summary>
public sealed class SaveGameDataVO
{
    public EmployeeDataVO employeeData = new();
    public PlayerStatsVO playerStats = new();
    public int level;
    public int score;
    public int health;
    public int armor;
    public int cash;
    public int kills;                       // these three count over all runs
    public int roundsFired;
    public int deaths;
    public PreviousDeadPlayerDataVO previousDeadPlayerData = new();
    public GameData.DifficultyLevel difficulty;
    public List<InventoryLootItemVO> inventoryItems = [];
    public InventoryLootItemVO? equippedShootingWeapon;         // the same object as in the list above; after loading a copy with the same id
    public InventoryLootItemVO? equippedMeleeWeapon;
    public InventoryLootItemVO? equippedGadget;                 // none and an empty id both mean no gadget
    public List<InventoryLootItemVO> upgradedStats = [];
    public string primaryAbility = "";
    public string secondaryAbility = "";
    public List<string> unlockedAbilities = [];
    public List<string> crateUniqueIds = [];                    // always empty, as the next two
    public List<string> numericPadCodes = [];
    public List<string> defeatedBosses = [];
    public DateVO serializedDate = new();
    public List<EmployeeDataVO> casualties = [];
    public int playerModelIndex;                                // -1: the next level draws one
    public string trainPlatformChoice = "";
    public bool specialLevelExitTaken;
    public GameData.Ending ending;
    public bool bargeDeath;
    public bool ngPlusAvailable;
    public bool ngPlus;
    public int ngCounter;
    public int ngPlusVolunteersLeft;
    public int ironManVolunteersLeft = 1;
    public bool ironManAvailable;
    public bool ironMan;
    public bool ironManCompleted;
    public List<string> gameplayModifiers = [];
    public string finalScene = "";                              // of a complete run: the scene of the ending that was reached last, from which it continues
    public List<string> knownThings = [];                       // what volunteers who died in this level have found out: rooms seen, puzzles solved, keys found
    public bool gadgetGivesWay;                                 // the equipped gadget works by itself and was taken in hand without being asked for
}
