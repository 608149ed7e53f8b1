namespace Drossen;

/// What a day of the daily challenge is drawn from.
public sealed class DailyChallengeConfigData
{
    public List<DailyChallengeRoomVO> rooms = [];
    public List<string> loreItems = [];
    public List<InventoryLootItemVO> suppliesBoxesLoot = [];
    public List<string> rangedWeapons = [], meleeWeapons = [], abilities = [];
    public List<DailyChallengeWavePhaseVO> easyPhases = [], mediumPhases = [], hardPhases = [];
}

public sealed class DailyChallengeRoomVO
{
    public string id = "";                              // also its scene, and with "Name" its text
    public string scene = "";                           // not read
    public string pic = "";
    public string data = "";
}

public sealed class DailyChallengeWaveVO
{
    public string id = "";
    public List<DailyChallengeWavePhaseVO> phases = [];
}

public sealed class DailyChallengeWavePhaseVO
{
    public List<DailyChallengeEnemyTypeVO> enemyTypes = [];
    public float startAfterSeconds;                     // written by the room for each wave
    public float spawnFrequence;
}

public sealed class DailyChallengeEnemyTypeVO
{
    public string id = "";
    public int amount;
}
