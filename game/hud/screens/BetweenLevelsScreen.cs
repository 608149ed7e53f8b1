namespace Drossen;

/// The report on the level just completed, and the way on.
public sealed class BetweenLevelsScreen : Component
{
    public enum VIEWS { MENU, ABILITIES }

    internal readonly MenuViews<VIEWS> _views = new();
    internal AudioSource _audioSource = null!;
    internal Label _completedLevelName = null!, _totalTime = null!, _kills = null!, _roundsFired = null!, _accuracy = null!;
    internal SceneObject _statsPanel = null!, _dataDiskFound = null!;

    public static BetweenLevelsScreen Instance => Scenes.Find(nameof(BetweenLevelsScreen))!.Get<BetweenLevelsScreen>()!;

    protected override void OnCreate()
    {
        GameData.inBetweenLevels = true;
        FillStats();
        _dataDiskFound.Active = GameData.dataDiskFoundId != null;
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
        _accuracy.Text = $"{texts.levelStatsAccuracy}: {PlayerStats.accuracy * 100:0}%";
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
