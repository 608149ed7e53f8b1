namespace Drossen;

/// Achievements and statistics of the storefront, and the conditions that are checked during a level. Without a storefront it does nothing.
public sealed partial class SteamAchievementsManager : Component
{
    public enum Valid_Ach_CarpenterValue { NOT_SET, FALSE, TRUE }

    public const int ACH_QUALITY_NOT_QUANTITY_MAX_VOLUNTEERS = 30;
    private const float STATS_UPDATE_DELAY = 3;

    public bool Valid_Ach_NoDamageLevelNightmare, Valid_Ach_MeleeOnlyLevel, Valid_Ach_ZuzeKillWithMonoliths, Valid_Ach_ZuzeNoDamage;
    public bool Valid_Ach_Accuracy, Valid_Ach_NoSpecialMask, Valid_Ach_Radioactive;
    public Valid_Ach_CarpenterValue Valid_Ach_Carpenter;

    private static SteamAchievementsManager? _instance;

    public static SteamAchievementsManager Instance => Single.Of(ref _instance);
    public static Dictionary<string, SteamAchievementVO> achievements { get; private set; } = [];
    public static Dictionary<string, SteamStatVO> stats { get; private set; } = [];

    protected override void OnCreate()
    {
        achievements = ACHIEVEMENTS.ToDictionary(id => id, id => new SteamAchievementVO(id));
        stats = STATS.ToDictionary(stat => stat.Id, stat => new SteamStatVO(stat.Id, stat.MaxValue));
        if (!GameData.STEAM_VERSION)
            return;
        Object.Keep();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnDeleteStatsAndAchievementsRequest.Add(DEBUG_RESET_STATS_AND_ACHIEVEMENTS);
        IStorefront.Current!.RequestStats(OnUserStatsReceived);
    }

    protected override void OnDisable()
    {
        EventManager.OnLeavingGame.Remove(RequestDestroy);
        EventManager.OnDeleteStatsAndAchievementsRequest.Remove(DEBUG_RESET_STATS_AND_ACHIEVEMENTS);
    }

    private void RequestDestroy() => Object.Destroy();

    public void UnlockAchievement(string id)
    {
        if (!GameData.STEAM_VERSION || achievements[id].achieved)
            return;
        achievements[id].achieved = true;
        IStorefront.Current!.GiveAchievement(id);
        IStorefront.Current.StoreStats();
    }

    /// An increment above the statistic's limit is dropped whole.
    public void IncreaseStat(string id, int value)
    {
        if (GameData.STEAM_VERSION && value <= stats[id].maxValue)
            stats[id].currentValue += value;
    }

    /// For each start of a level.
    public void ResetValidVars()
    {
        Valid_Ach_MeleeOnlyLevel = true;
        if (GameData.difficulty >= GameData.DIFFICULTIES.NIGHTMARE)
            Valid_Ach_NoDamageLevelNightmare = true;
        Valid_Ach_Radioactive = false;
        Valid_Ach_ZuzeKillWithMonoliths = true;
        Valid_Ach_ZuzeNoDamage = false;
        Valid_Ach_Accuracy = false;
        Valid_Ach_NoSpecialMask = true;
        Valid_Ach_Carpenter = Valid_Ach_CarpenterValue.NOT_SET;
    }

    public void FixUnlockedItemsDupes()
    {
        Log.Info("FixUnlockedItemsDupes");
        GameData.unlockedItemsData.items = [.. GameData.unlockedItemsData.items.Distinct()];
    }

    public void CheckSyncUnlockedItems()
    {
        int found = GameData.unlockedItemsData.items.Count;
        if (GameData.STEAM_VERSION && IStorefront.Current!.GetStat(Stat_ItemsFound) < found)
            stats[Stat_ItemsFound].currentValue = found;
    }

    public void DEBUG_RESET_STATS_AND_ACHIEVEMENTS()
    {
        Log.Info("<color=red><b>ALL ACHIEVEMENTS AND STATS DELETED!</b></color>");
        IStorefront.Current?.ResetStats(achievementsToo: true);
    }

    private void OnUserStatsReceived()
    {
        if (!IsAlive(this))
            return;
        foreach (var achievement in achievements.Values)
            achievement.achieved = IStorefront.Current!.HasAchievement(achievement.id);
        foreach (var stat in stats.Values)
            stat.currentValue = stat.prevValue = IStorefront.Current!.GetStat(stat.id);
        Run(UpdateOnline());
    }

    private static IEnumerator<Wait> UpdateOnline()
    {
        while (true)
        {
            yield return Wait.RealSeconds(STATS_UPDATE_DELAY);
            foreach (var stat in stats.Values)
                if (stat.currentValue != stat.prevValue)
                    IStorefront.Current!.SetStat(stat.id, stat.prevValue = stat.currentValue);
            IStorefront.Current!.StoreStats();
        }
    }
}
