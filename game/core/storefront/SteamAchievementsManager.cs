/*
 * Keeps a local copy of the player's achievements and statistics and passes changes on to the
 * storefront. OnCreate builds both dictionaries and requests the stored values;
 * OnUserStatsReceived copies them in and starts UpdateOnline. From then on changed statistics are
 * sent every 3 seconds, while UnlockAchievement sends at once. The Valid_ flags hold the
 * conditions of the current level and are set up by ResetValidVars.
 */
namespace Drossen;

/// <summary>Achievements and statistics of the storefront, and the conditions that are checked during a level. Without a storefront it does nothing.</summary>
public sealed partial class SteamAchievementsManager : Component
{
    /// <summary>
    /// NOT_SET tells a condition that is still undecided in this level from one that was judged
    /// FALSE.
    /// </summary>
    public enum Verdict { NOT_SET, FALSE, TRUE }

    public const int ACH_QUALITY_NOT_QUANTITY_MAX_VOLUNTEERS = 30;
    private const float STATS_UPDATE_DELAY = 3;

    public bool Valid_Ach_NoDamageLevelNightmare, Valid_Ach_MeleeOnlyLevel, Valid_Ach_ZuzeKillWithMonoliths, Valid_Ach_ZuzeNoDamage;
    public bool Valid_Ach_Accuracy, Valid_Ach_NoSpecialMask, Valid_Ach_Radioactive;
    public Verdict Valid_Ach_Carpenter;

    private static SteamAchievementsManager? _instance;

    public static SteamAchievementsManager Instance => Single.Of(ref _instance);
    public static Dictionary<string, SteamAchievementVO> Achievements { get; private set; } = [];
    public static Dictionary<string, SteamStatVO> Stats { get; private set; } = [];

    protected override void OnCreate()
    {
        // Filled before the storefront check, so that lookups by id work without a storefront too.
        Achievements = ACHIEVEMENTS.ToDictionary(id => id, id => new SteamAchievementVO(id));
        Stats = STATS.ToDictionary(stat => stat.Id, stat => new SteamStatVO(stat.Id, stat.MaxValue));
        if (!GameData.SteamVersion)
            return;
        Object.Keep();
        EventManager.OnLeavingGame.Add(RequestDestroy);
        EventManager.OnDeleteStatsAndAchievementsRequest.Add(DebugResetStatsAndAchievements);
        IStorefront.Current!.RequestStats(OnUserStatsReceived);
    }

    protected override void OnDisable()
    {
        EventManager.OnLeavingGame.Remove(RequestDestroy);
        EventManager.OnDeleteStatsAndAchievementsRequest.Remove(DebugResetStatsAndAchievements);
    }

    private void RequestDestroy() => Object.Destroy();

    public void UnlockAchievement(string id)
    {
        if (!GameData.SteamVersion || Achievements[id].Achieved)
            return;
        Achievements[id].Achieved = true;
        IStorefront.Current!.GiveAchievement(id);
        IStorefront.Current.StoreStats();
    }

    /// <summary>An increment above the statistic's limit is dropped whole.</summary>
    public void IncreaseStat(string id, int value)
    {
        // The limit applies to one call, not to the total: for Stat_PortableRadios, with limit 3,
        // adding 3 counts and adding 4 changes nothing. The sum waits in CurrentValue until
        // UpdateOnline sends it.
        if (GameData.SteamVersion && value <= Stats[id].MaxValue)
            Stats[id].CurrentValue += value;
    }

    /// <summary>For each start of a level.</summary>
    public void ResetValidVars()
    {
        Valid_Ach_MeleeOnlyLevel = true;
        if (GameData.Difficulty >= GameData.DifficultyLevel.NIGHTMARE)
            Valid_Ach_NoDamageLevelNightmare = true;
        Valid_Ach_Radioactive = false;
        Valid_Ach_ZuzeKillWithMonoliths = true;
        Valid_Ach_ZuzeNoDamage = false;
        Valid_Ach_Accuracy = false;
        Valid_Ach_NoSpecialMask = true;
        Valid_Ach_Carpenter = Verdict.NOT_SET;
    }

    public void FixUnlockedItemsDupes()
    {
        Log.Info("FixUnlockedItemsDupes");
        // CheckSyncUnlockedItems takes the length of this list as the number of items found, so a
        // repeated id would raise the statistic.
        GameData.UnlockedItemsData.items = [.. GameData.UnlockedItemsData.items.Distinct()];
    }

    public void CheckSyncUnlockedItems()
    {
        int found = GameData.UnlockedItemsData.items.Count;
        // Only raises the statistic: with 43 items on file and 40 at the storefront it becomes 43,
        // with 45 there it stays.
        if (GameData.SteamVersion && IStorefront.Current!.GetStat(Stat_ItemsFound) < found)
            Stats[Stat_ItemsFound].CurrentValue = found;
    }

    public void DebugResetStatsAndAchievements()
    {
        Log.Info("<color=red><b>ALL ACHIEVEMENTS AND STATS DELETED!</b></color>");
        IStorefront.Current?.ResetStats(achievementsToo: true);
    }

    private void OnUserStatsReceived()
    {
        // The answer may come after this component was destroyed.
        if (!IsAlive(this))
            return;
        foreach (var achievement in Achievements.Values)
            achievement.Achieved = IStorefront.Current!.HasAchievement(achievement.Id);
        // Both values start equal, so the first pass doesn't send back what was just read.
        foreach (var stat in Stats.Values)
            stat.CurrentValue = stat.PrevValue = IStorefront.Current!.GetStat(stat.Id);
        // Started only here, so no statistic is sent before the stored ones are known.
        Run(UpdateOnline());
    }

    private static IEnumerator<Wait> UpdateOnline()
    {
        while (true)
        {
            yield return Wait.RealSeconds(STATS_UPDATE_DELAY);
            // PrevValue takes the new value as it is sent, so an unchanged statistic isn't sent
            // again.
            foreach (var stat in Stats.Values)
                if (stat.CurrentValue != stat.PrevValue)
                    IStorefront.Current!.SetStat(stat.Id, stat.PrevValue = stat.CurrentValue);
            IStorefront.Current!.StoreStats();
        }
    }
}
