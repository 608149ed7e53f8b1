/*
 * Runs the title scene: it loads the catalogues and records, picks the first view, then switches
 * views and sways the cover picture. OnCreate does the loading and OnStart the first showing; both
 * leave early while GameData.Language is null, because the splash screen comes first. OnStart then
 * follows Edition.Level through JumpTo or shows the main menu. Later changes go through
 * ChangeView, which other views reach by Instance when they go back, and which keeps title, cover,
 * particles and floating interface in step with the view.
 */
namespace Drossen;

/// <summary>The first screen of the game, with one view at a time in front of a moving picture.</summary>
public sealed class StartScreen : Component
{
    public enum View
    {
        MAIN_MENU, NEW_GAME_CONFIRM, NEW_GAME_PLUS_CONFIRM, NEW_GAME_IRON_MAN_CONFIRM, DIFFICULTY_SELECTION, DAILY_CHALLENGE, TUTORIAL, ABILITIES,
        ITEMS, COMPENDIUM, HIGH_SCORES, OPTIONS, CREDITS, CONTROLS_REMAPPING_KM, CONTROLS_REMAPPING_J, GAMEPLAY_MODIFIERS,
    }

    /// <summary>Among the places where `Edition.Level` leads to.</summary>
    public const int DAILY = -3;
    /// <summary>
    /// Only the alpha differs: 200 of 255 is about 78 percent, 110 about 43, 20 about 8 and 5 about
    /// 2.
    /// </summary>
    private static readonly Color
        COVER_IMAGE_COLOR_DEFAULT = Color.Bytes(255, 255, 255, 200), COVER_IMAGE_COLOR_LIGHT = Color.Bytes(255, 255, 255, 20),
        COVER_IMAGE_COLOR_BARELY_VISIBLE = Color.Bytes(255, 255, 255, 5), COVER_IMAGE_COLOR_BESIDE = Color.Bytes(255, 255, 255, 110);       // what stands at the left leaves room for it
    private const float COVER_ANIMATION_SPEED = 0.75f, COVER_ANIMATION_RADIUS = 7, BLINK_TITLE_CURSOR_INTERVAL = 0.3f;

    internal Label _title = null!, _version = null!;
    internal readonly MenuViews<View> _views = new();
    internal Canvas _backImageCanvas = null!;
    internal AudioSource _audioSource = null!;
    internal Element _coverImage = null!;
    internal SceneObject _particlesObject = null!;
    private Vector2 _coverPosition;
    private float _coverAngle;

    public static string Version { get; } = "v" + typeof(StartScreen).Assembly.GetName().Version!.ToString(3);

    /// <summary>
    /// Looked up by name on each access and not kept, so it works only while an object named
    /// StartScreen exists.
    /// </summary>
    public static StartScreen Instance => Scenes.Find(nameof(StartScreen))!.Get<StartScreen>()!;

    protected override void OnCreate()
    {
        // Nothing is loaded on this path. OnStart repeats the test, because returning here does
        // not keep it from running.
        if (GameData.Language == null)
        {
            GameData.StartingFromStartScreen = true;
            Scenes.Load("SplashScreen");
            return;
        }
        Catalogs.LoadAll();
        LoadRecords();
        GameData.Reset();
        if (GameData.AlreadyAvailableAbilitiesIds == null)
            GameData.InitAlreadyAvailableAbilities();
        _ = CustomCursor.Instance;
        if (Edition.HasCheats)
            _ = CheatCodes.Instance;
        _title.Text = GameData.Locale.title;
        // The resting place is kept here, since OnFrame writes a new Position each frame.
        _coverPosition = _coverImage.Position;
        MenuSounds.Add(Object, _audioSource);
        MonitorOverlay.Instance.HideBlackScreen();
    }

    private static void LoadRecords()
    {
        DemoPrologueLoadManager.TakeOver();
        SaveManager.LoadUnlockedItems();
        SaveManager.LoadSaveGameData();
        SaveManager.LoadPersistentAchData();
        SaveManager.LoadCompendiumProgressData();
        SaveManager.LoadDefeatedBosses();
        var run = GameData.SaveGameData;
        // Reads the save, so it must come after LoadSaveGameData. A counter above 0 is left alone;
        // otherwise each visit to this screen would set the volunteers anew.
        if (run.ngPlusAvailable && run.ngCounter == 0)
        {
            run.ngCounter = 1;
            run.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
        }
        SingleRunStatsManager.LoadStats();
    }

    protected override void OnStart()
    {
        if (GameData.Language == null)
            return;
        _version.Text = Version;
        // One toggle every 0.3 seconds makes a full blink of 0.6.
        Run(Change.Every(BLINK_TITLE_CURSOR_INTERVAL, () => _title.Cursor = !_title.Cursor));
        if (Edition.Level is { } level)
            JumpTo(level);
        else
        {
            ChangeView(View.MAIN_MENU);
            MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, "Ambient/start-screen-test0");
        }
    }

    /// <summary>Goes directly to a level (`Edition.Level`), only the first time.</summary>
    private void JumpTo(int level)
    {
        // DAILY must be tested first, because Begin would take -3 for an ending.
        if (level == DAILY)
            ChangeView(View.DAILY_CHALLENGE);
        else
            Begin(level);
        Edition.Level = null;
    }

    private static void Begin(int level)
    {
        var (run, levels) = (GameData.SaveGameData, GameData.LevelsListData.levelsList);
        // From 0 up, the level is an index into levelsList. -1 means the destruction ending and
        // other negatives the reboot ending; with 12 levels both set run.level to 11.
        if (level >= 0)
            (run.level, run.finalScene) = (level, "");
        else        // an ending follows the last level, and the run can go on from there
            (run.level, run.ending, run.finalScene) = level == -1 ? (levels.Count - 1, GameData.Ending.DESTRUCTION, "EndingDestruction") : (levels.Count - 1, GameData.Ending.REBOOT, "EndingReboot");
        GameData.Difficulty = GameData.DifficultyLevel.EASY;
        SaveManager.SaveGame();
        Catalogs.LoadLevel(run.level);
        // A negative level is no index into levels, so an ending relies on GameComplete being true
        // here.
        Scenes.Load(GameData.GameComplete ? run.finalScene : levels[level]);
    }

    public bool HasView(View view) => _views.Has(view);

    public void ChangeView(View view)
    {
        _views.Show(view);
        _title.Enabled = view == View.MAIN_MENU;        // elsewhere it stands small in the frame
        // Both catalogue views hide the back canvas and request the pause; each other view sends
        // false, which takes the request back.
        bool isCatalogue = view is View.ITEMS or View.COMPENDIUM;
        _backImageCanvas.Enabled = !isCatalogue;
        EventManager.OnFloatingUIStartPauseRequest.Dispatch(isCatalogue);
        _particlesObject.Active = view == View.MAIN_MENU;
        _coverImage.Color = view switch
        {
            View.MAIN_MENU => COVER_IMAGE_COLOR_DEFAULT,
            View.COMPENDIUM => COVER_IMAGE_COLOR_BARELY_VISIBLE,
            View.TUTORIAL or View.ABILITIES or View.ITEMS or View.GAMEPLAY_MODIFIERS or View.HIGH_SCORES or View.DAILY_CHALLENGE => COVER_IMAGE_COLOR_LIGHT,
            _ => COVER_IMAGE_COLOR_BESIDE,
        };
        // Sent last, so listeners hear of the view only after it was shown.
        EventManager.OnStartScreenViewChange.Dispatch(view);
    }

    protected override void OnFrame()
    {
        // A full sway takes 2π / 0.75, about 8.4 seconds, and reaches 7 units above and below. The
        // offset is added to the kept position, so it does not add up over time.
        _coverAngle += Time.Delta * COVER_ANIMATION_SPEED;
        _coverImage.Position = _coverPosition + new Vector2(0, MathF.Sin(_coverAngle) * COVER_ANIMATION_RADIUS);
    }
}
