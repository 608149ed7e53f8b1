/*
 * Reports the figures of the completed level and switches between the menu and the abilities view.
 * Creation fills the labels, records a newly found data disk and subscribes the sounds; OnStart
 * then opens the first view through ChangeView, which keeps one view shown at a time and announces
 * the change. GameData.inBetweenLevels stays true from creation until destruction, which also
 * clears the level's name.
 */
namespace Drossen;

/// The report on the level just completed, and the way on.
public sealed class BetweenLevelsScreen : Component
{
    public enum VIEWS { MENU, ABILITIES }

    /// <summary>
    /// A fraction, like PlayerStats.accuracy: 0.9 is shown on the screen as +90.00%.
    /// </summary>
    private const float ACH_ACCURACY = 0.9f;

    internal readonly Dictionary<VIEWS, MenuView> _views = [];
    internal AudioSource _audioSource = null!;
    internal Label _completedLevelName = null!, _totalTime = null!, _kills = null!, _roundsFired = null!, _accuracy = null!;
    internal SceneObject _statsPanel = null!, _dataDiskFound = null!;
    private MenuView? _currentView;

    public static BetweenLevelsScreen Instance => Scenes.Find(nameof(BetweenLevelsScreen))!.Get<BetweenLevelsScreen>()!;

    protected override void OnCreate()
    {
        GameData.inBetweenLevels = true;
        FillStats();
        CheckForDataDisk();
        Listen();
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
        // The three parts of the format serve positive, negative and zero values: 0.875 gives
        // +87.50%, and 0 gives 0.00% without a sign.
        _accuracy.Text = $"{texts.levelStatsAccuracy}: {PlayerStats.accuracy * 100:+0.00;-0.00;0.00}%";
        if (SteamAchievementsManager.Instance.Valid_Ach_Accuracy && PlayerStats.accuracy >= ACH_ACCURACY)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_Accuracy);
    }

    /// One that was found in an earlier run is in the archive already.
    private void CheckForDataDisk()
    {
        _dataDiskFound.Active = !string.IsNullOrEmpty(GameData.dataDiskFoundId);
        // Without a disk this is only "Data", but then the label is inactive and the method
        // returns before looking it up.
        string item = GameData.dataDiskFoundId + "Data";
        if (!_dataDiskFound.Active || GameData.IsItemUnlocked(item))
            return;
        // Added before saving, so that the saved list holds it. From then on the disk counts as
        // unlocked, which keeps the statistic from rising twice for one disk.
        GameData.unlockedItemsData.items.Add(item);
        SaveManager.SaveUnlockedItems();
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_DataDisks, 1);
    }

    private void Listen()
    {
        EventManager.OnMenuNavigate.Add(() => Play("navigation-beep", 0.5f));
        EventManager.OnMenuItemConfirm.Add(() => Play("navigation-beep", 0.5f));
        EventManager.OnMenuBack.Add(() => Play("navigation-beep-back"));
        EventManager.OnAbilitiesDenied.Add(() => Play("denied-buzz"));
        // Calls the manager directly because Play has no way to pass ignoreMinTimePassed.
        EventManager.OnAbilitiesPurchase.Add(_ => SfxManager.Instance.PlayOneShot(_audioSource, "purchase", 0.5f, ignoreMinTimePassed: true));
        EventManager.OnLoadoutChange.Add(() => Play("ability-chosen"));
    }

    private void Play(string clip, float volume = 1) => SfxManager.Instance.PlayOneShot(_audioSource, clip, volume);

    public bool HasView(VIEWS view) => _views.ContainsKey(view);

    public void ChangeView(VIEWS view)
    {
        // Null on the first call, when there is nothing to hide yet.
        _currentView?.Hide();
        // Throws for a view that is not in the dictionary; HasView tells beforehand.
        _currentView = _views[view];
        _currentView.Show();
        _statsPanel.Active = view == VIEWS.MENU;
        EventManager.OnBetweenLevelsScreenViewChange.Dispatch(view);
    }

    protected override void OnDestroy()
    {
        GameData.completedLevelName = null;
        GameData.inBetweenLevels = false;
    }
}
