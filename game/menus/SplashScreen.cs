/*
 * Plays the intro from one script, a list of texts with delays that WriteScript joins from
 * warning, boot text and story. TypeCharacters walks through it with _characterInd, and a CLEAR
 * entry makes BeginPage start a new page. The two start indices tell which stage _characterInd is
 * in, both for the choice of label and for Skip. After the story, Skip starts the logos, which
 * fade to the start screen; one more press cuts them short.
 */
namespace Drossen;

/// <summary>The intro: a health warning, an old computer that starts, the story, and the credits. Each stage can be skipped.</summary>
public sealed class SplashScreen : Component
{
    private const float BLINK_CURSOR_INTERVAL = 0.3f, TYPING_SPEED = 75, SHORTEST_DELAY = 0.01f, WARNING_PAUSE = 3, LOGO_PAUSE = 2;

    /// <summary>The texts of the first three stages.</summary>
    internal Label[] _texts = [];
    internal Label _presents = null!;
    internal Element _logo = null!;
    internal AudioSource _audioSource = null!;

    private readonly List<(string Text, float Delay)> _characters = [];
    /// <summary>
    /// _startIntroStoryCharInd is the place of the CLEAR entry before the story; the first letter
    /// stands one further.
    /// </summary>
    private int _characterInd, _startBootCharInd, _startIntroStoryCharInd;
    private bool _showingLogos, _exiting;
    private Routine? _typeCharacters;
    /// <summary>
    /// Where the present page stood before Scroll moved it.
    /// </summary>
    private float _top;

    /// <summary>The text of the present stage.</summary>
    internal Label Page { get; private set; } = null!;

    protected override void OnCreate()
    {
        Cursor.Visible = false;
        Scenes.First<CustomCursor>()?.Object.Destroy();         // the start screen makes another
        GameData.SteamVersion = IStorefront.Current != null;
        DailyChallengeSteamLeaderboardManager.Instance.Init();
        SteamLeaderboardManager.Instance.Init();
        SharedMaterials.PrepareMaterials();
        Settings.Load();
        Catalogs.LoadLocale();
        Catalogs.LoadLevelList();
        // Needs the locale loaded above, since it copies the texts into the script.
        WriteScript();

        _presents.Text = GameData.Locale.presents;
        _logo.Enabled = _presents.Enabled = false;
        SfxManager.Instance.Play(_audioSource, "computer-startup", volume: 0.3f);
        MonitorOverlay.Instance.HideBlackScreen();
        if (Edition.Level != null || GameData.StartingFromStartScreen)
            LoadStartScreen();
    }

    protected override void OnStart()
    {
        // Must come before the blinking starts, because it sets Page, which the cursor uses.
        TypeFrom(0);
        Run(Change.Every(BLINK_CURSOR_INTERVAL, () => Page.Cursor = !Page.Cursor));
    }

    protected override void OnFrame()
    {
        if (Input.Pressed("Confirm") || Input.Pressed("MenuConfirm") || Input.Pressed("Back"))
            Skip();
    }

    private void WriteScript()
    {
        // When the intro is repeated the warning is left out; the boot text then starts at index
        // 0, and TypeFrom(0) opens with it.
        if (!GameData.RedoingIntro)
        {
            Append(GameData.Locale.epilepsyWarning);
            // The delay is waited before an entry takes effect, so the finished warning stays for
            // 3 seconds before the page is cleared.
            _characters.Add((BootText.CLEAR, WARNING_PAUSE));
        }
        _startBootCharInd = _characters.Count;
        _characters.AddRange(BootText.ENTRIES);
        _startIntroStoryCharInd = _characters.Count;
        _characters.Add((BootText.CLEAR, 1));
        Append(GameData.Locale.introStory);

        void Append(string text)
        {
            foreach (char character in text)
                _characters.Add((character.ToString(), 1 / TYPING_SPEED));
        }
    }

    /// <summary>Types several characters in a frame if necessary, so that the speed doesn't depend on the frame rate.</summary>
    private IEnumerator<Wait> TypeCharacters()
    {
        float passed = 0;
        while (_characterInd < _characters.Count)
        {
            var (text, delay) = _characters[_characterInd];
            delay = Math.Max(delay, SHORTEST_DELAY);
            // Time left over is carried to the next entry. At 30 frames a second, passed grows by
            // 0.033, enough for two letters of 0.0133 each, and 0.0067 remains.
            for (; passed < delay; passed += Time.Delta)
                yield return Wait.Frame;
            passed -= delay;
            // Moves on before BeginPage, which picks the label and collects the text from the
            // entry after the CLEAR.
            _characterInd++;
            if (text == BootText.CLEAR)
                BeginPage();
            else
            {
                Page.Shown += text.Length;
                Scroll();
            }
            SfxManager.Instance.PlayOneShot(_audioSource, "keyboard-typing");
        }
        EventManager.OnHintsRequest.Dispatch([KeysHint.HintedAction.TEXT_CONTINUE]);     // the letter waits for its reader
    }

    /// <summary>The label knows all that will stand there, so no word leaps to the next line while it is typed.</summary>
    private void BeginPage()
    {
        // Puts the old page back before _top is read again; otherwise a label used for two pages
        // in a row would start where it had scrolled to.
        if (Page != null)
            Page.Position = Page.Position with { Y = _top };
        Page = _texts[_characterInd < _startBootCharInd ? 0 : _characterInd < _startIntroStoryCharInd ? 1 : 2];
        _top = Page.Position.Y;
        foreach (var text in _texts)
            text.Object.Parent!.Active = text == Page;
        // Takes everything up to the next CLEAR. The index must not stand on a CLEAR itself, or
        // the page would be empty; that is why Skip enters the story at its start index plus 1.
        Page.Text = string.Concat(_characters.Skip(_characterInd).TakeWhile(entry => entry.Text != BootText.CLEAR).Select(entry => entry.Text));
        Page.Shown = 0;
    }

    /// <summary>Moves the text up when it gets longer than the screen.</summary>
    private void Scroll()
    {
        var starts = Page.Lines;
        float line = Page.PreferredSize.Y / starts.Count;
        // Counts the lines typing has reached: from the last line back, those that start after the
        // characters shown are dropped, but one line remains.
        int typed = starts.Count;
        while (typed > 1 && starts[typed - 1] > Page.Shown)
            typed--;
        // With a height of 100 and lines of 12, 8 whole lines fit; when the tenth begins, the text
        // moves up by 2 lines, or 24.
        Page.Position = Page.Position with { Y = _top + Math.Max(0, typed - MathF.Floor(Page.Size.Y / line)) * line };
    }

    /// <summary>One stage at a time. The story stays until somebody has read it.</summary>
    private void Skip()
    {
        if (_characterInd < _startBootCharInd)
            TypeFrom(_startBootCharInd);
        else if (_characterInd < _startIntroStoryCharInd)
            TypeFrom(_startIntroStoryCharInd + 1);
        else if (!_showingLogos)
        {
            // Ends the typing and the blinking cursor before the logos come.
            StopAll();
            Run(ShowLogos());
        }
        else if (!_exiting)
        {
            _exiting = true;
            StopAll();
            // ShowLogos may already have asked for a delayed fade; it is stopped so that the one
            // without delay takes its place.
            MonitorOverlay.Instance.StopShowHideRoutine();
            MonitorOverlay.Instance.ShowBlackScreen(LoadStartScreen);
        }
    }

    private void TypeFrom(int index)
    {
        // Two typing routines at once would both advance _characterInd.
        Stop(_typeCharacters);
        _characterInd = index;
        BeginPage();
        _typeCharacters = Run(TypeCharacters());
    }

    private IEnumerator<Wait> ShowLogos()
    {
        _showingLogos = true;
        // Takes away the hint that the finished story asked for.
        EventManager.OnHintsRequest.Dispatch([]);
        _audioSource.Stop();
        Page.Object.Parent!.Active = false;
        _logo.Enabled = true;
        SfxManager.Instance.PlayOneShot(_audioSource, "low-hit");
        yield return Wait.Seconds(LOGO_PAUSE);
        _presents.Enabled = true;
        SfxManager.Instance.PlayOneShot(_audioSource, "low-hit");
        // The logos stay for another 2 seconds before the screen goes black.
        MonitorOverlay.Instance.ShowBlackScreen(LoadStartScreen, LOGO_PAUSE);
    }

    private static void LoadStartScreen() => Scenes.Load("StartScreen");
}
