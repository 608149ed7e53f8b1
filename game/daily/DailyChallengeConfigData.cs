namespace Drossen;

/// <summary>What a day of the daily challenge is drawn from.</summary>
public sealed class DailyChallengeConfigData
{
    public List<DailyChallengeRoomVO> rooms = [];
    public List<string> loreItems = [];
    public List<InventoryLootItemVO> suppliesBoxesLoot = [];
    public List<string> rangedWeapons = [], meleeWeapons = [], abilities = [];
    public List<DailyChallengeWavePhaseVO> easyPhases = [], mediumPhases = [], hardPhases = [];
}
