namespace Drossen;

/// The report on the level just completed, and the way on.
public sealed class BetweenLevelsScreen : Component
{
    public enum VIEWS { MENU, ABILITIES }

    private const float ACH_ACCURACY = 0.9f;

    internal readonly MenuViews<VIEWS> _views = new();
    internal AudioSource _audioSource = null!;
    internal Label _completedLevelName = null!, _totalTime = null!, _kills = null!, _roundsFired = null!, _accuracy = null!;
    internal SceneObject _statsPanel = null!, _dataDiskFound = null!;

    public static BetweenLevelsScreen Instance => Scenes.Find(nameof(BetweenLevelsScreen))!.Get<BetweenLevelsScreen>()!;

    protected override void OnCreate()
    {
        GameData.inBetweenLevels = true;
        FillStats();
        CheckForDataDisk();
        MenuSounds.Add(Object, _audioSource, purchaseVolume: 0.5f);
        EventManager.OnBetweenLevelsScreenAppear.Dispatch();
        MonitorOverlay.Instance.HideBlackScreen();
    }

    /// Once everything in the scene is there to hear of it.
    protected override void OnStart() => ChangeView(VIEWS.MENU);

    private void FillStats()
    {
        var (texts, stats) = (GameData.locale, GameData.levelStats);
        _completedLevelName.Text = GameData.completedLevelName ?? "";
        _totalTime.Text = $"{texts.levelStatsTotalTime}: {Misc.ToMilitaryTime(DateTime.Now - stats.startTime)}";
        _kills.Text = $"{texts.levelStatsKills}: {stats.kills}";
        _roundsFired.Text = $"{texts.levelStatsRoundsFired}: {stats.roundsFired}";
        _accuracy.Text = $"{texts.levelStatsAccuracy}: {PlayerStats.accuracy * 100:+0.00;-0.00;0.00}%";
        if (SteamAchievementsManager.Instance.Valid_Ach_Accuracy && PlayerStats.accuracy >= ACH_ACCURACY)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Accuracy);
    }

    /// One that was found in an earlier run is in the archive already.
    private void CheckForDataDisk()
    {
        _dataDiskFound.Active = !string.IsNullOrEmpty(GameData.dataDiskFoundId);
        string item = GameData.dataDiskFoundId + "Data";
        if (!_dataDiskFound.Active || GameData.IsItemUnlocked(item))
            return;
        GameData.unlockedItemsData.items.Add(item);
        SaveManager.SaveUnlockedItems();
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_DataDisks, 1);
    }

    public bool HasView(VIEWS view) => _views.Has(view);

    public void ChangeView(VIEWS view)
    {
        _views.Show(view);
        _statsPanel.Active = view == VIEWS.MENU;
        EventManager.OnBetweenLevelsScreenViewChange.Dispatch(view);
    }

    protected override void OnDestroy() => GameData.inBetweenLevels = false;
}
