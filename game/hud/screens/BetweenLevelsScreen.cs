/*
 * Reports time, kills and shooting of the completed level and switches between the views of the
 * screen. OnCreate writes the texts and sets GameData.InBetweenLevels, which OnDestroy clears
 * again. OnStart then shows the menu, starts the ambient sound and types the volunteers' names
 * where the scene has a label for them.
 */
namespace Drossen;

/// <summary>The report on the level just completed, and the way on.</summary>
public sealed class BetweenLevelsScreen : Component
{
    public enum View { MENU, ABILITIES }

    private const int MOST_NAMES = 70;
    private const float NAMES_SPEED = 24, AMBIENCE_FADE = 2, AMBIENCE_VOLUME = 0.3f;

    internal readonly MenuViews<View> _views = new();
    internal AudioSource _audioSource = null!;
    /// <summary>The ambient sound of the scenery behind the text.</summary>
    internal string _ambience = "";
    internal Label _completedLevelName = null!, _stats = null!;
    internal SceneObject _statsPanel = null!, _dataDiskFound = null!;
    /// <summary>Lists the volunteers of a complete run.</summary>
    internal Label? _names;

    /// <summary>
    /// Searched for at each access and assumed to exist, so it can be used only while the scene
    /// with this screen is loaded.
    /// </summary>
    public static BetweenLevelsScreen Instance => Scenes.Find(nameof(BetweenLevelsScreen))!.Get<BetweenLevelsScreen>()!;

    protected override void OnCreate()
    {
        GameData.InBetweenLevels = true;
        _completedLevelName.Text = GameData.CompletedLevelName ?? "";
        _stats.Text = string.Join('\n', Stats());
        _dataDiskFound.Active = GameData.DataDiskFoundId != null;
        MenuSounds.Add(Object, _audioSource, purchaseVolume: 0.5f);
        EventManager.OnBetweenLevelsScreenAppear.Dispatch();
        MonitorOverlay.Instance.HideBlackScreen();
    }

    /// <summary>Once everything in the scene is there to hear of it.</summary>
    protected override void OnStart()
    {
        ChangeView(View.MENU);
        if (_ambience != "")
            MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, _ambience, fadeIn: true, AMBIENCE_FADE, AMBIENCE_VOLUME);
        if (_names != null)
            new Typewriter(this, _names, _audioSource, 0.3f, NAMES_SPEED).Type(Names());
    }

    private static IEnumerable<string> Stats()
    {
        var (texts, stats) = (GameData.Locale, GameData.LevelStats);
        // Measured once, when the text is built, so the time shown doesn't run on while the player
        // reads.
        yield return $"{texts.levelStatsTotalTime}: {Misc.ToMilitaryTime(TimeSpan.FromSeconds(Time.RealNow - stats.StartTime))}";
        yield return $"{texts.levelStatsKills}: {stats.Kills}";
        // After the last level the report ends here, with two lines.
        if (GameData.GameComplete)
            yield break;
        yield return $"{texts.levelStatsRoundsFired}: {stats.RoundsFired}";
        // Without a shot there is no accuracy to speak of, so the line is left out. A value of 0.5
        // is shown as 50%.
        if (stats.RoundsFired > 0)
            yield return $"{texts.levelStatsAccuracy}: {PlayerStats.Accuracy * 100:0}%";
    }

    /// <summary>The names of the last volunteers, the survivor at the end.</summary>
    private static string Names() =>
        string.Join(", ", GameData.SaveGameData.casualties.Append(GameData.SaveGameData.employeeData).TakeLast(MOST_NAMES).Select(one => $"{one.firstName} {one.lastName}")) + ".";

    public bool HasView(View view) => _views.Has(view);

    public void ChangeView(View view)
    {
        _views.Show(view);
        // The stats belong to the menu and would otherwise stay visible beside the abilities.
        _statsPanel.Active = view == View.MENU;
        EventManager.OnBetweenLevelsScreenViewChange.Dispatch(view);
    }

    protected override void OnDestroy() => GameData.InBetweenLevels = false;
}
