namespace Drossen;

public sealed class LevelData
{
    public string id = "";
    public bool ignoreLimitShootingWeaponsAndGadgets;
    public int cameraDefaultFOV;
    public int cameraDefaultY;
    public string[] doorVariants = [];
    public string[] hollowPassagesVariants = [];
    public string[] destructibleWallsVariants = [];
    public float hollowPassagesDoorsRatio;
    public bool showMapPassageSymbol;
    public float addedPartsMinRatio;                    // read by the layout tool only, as is the next one
    public int maxParts;                                // of a level that has more than a run needs: each layout takes others; 0 is all
    public int[] wallWavesSpawnsMinMax = [];
    public float wallWavesAutoTriggerProbability;
    public float startingAmmoPercIncr;
    public float previousDeadBodyRangedsGadgetsProbability;
    public float previousDeadBodyMeleeWeaponsProbability;
    public float previousDeadBodyAmmoProbability;
    public float previousDeadBodyConsumablesProbability;
    public int[] previousDeadBodySpawnRoomIndMinMax = [];
    public List<WallWaveVO> wallWaves = [];
    public List<InventoryLootItemVO> cratesLoots = [];
    public List<InventoryLootItemVO> prizes = [];       // one for each `prized` container
    public bool hasSecretParts;
    public List<InventoryLootItemVO> secretLoots = [];
    public List<EnemySpawnVO> enemiesSpawns = [];
    public List<UpgradeVO> upgrades = [];
    public List<WaveVO> waves = [];

    private static readonly LocaleLevelVO _none = new();

    /// <summary>The rooms of the daily challenge have theirs in a field of their own.</summary>
    public string Name => GameData.PlayingDailyChallenge ? GameData.Locale.Text(id + "Name") : Texts.name;
    public string Story => Texts.story;
    public List<ObjectiveVO> Objectives => Texts.objectives;

    private LocaleLevelVO Texts
    {
        get
        {
            foreach (LocaleLevelVO level in GameData.Locale.levels)
                if (level.id == id)
                    return level;
            return _none;
        }
    }
}
