/*
 * Shows a text terminal: boots it once, takes in keys, prints answers and scrolls. Each frame Type
 * edits the current line; Enter moves it to the printed text and hands it to Execute, whose output
 * comes back through OutputLine and BlankLines. Boot and Work print over time and hold _busy and
 * _preventClose meanwhile, so that nobody types or leaves halfway. Successful actions are
 * collected while the view is open and dispatched once it has closed.
 */
namespace Drossen;

/// <summary>A terminal of the company: the player types, it answers. What was printed stays as long as the view.</summary>
public abstract partial class ConsoleView : InGameOverview
{
    private const float BLINK_CURSOR_INTERVAL = 0.3f, LINE_INTERVAL = 0.2f;
    private static readonly Vector2 VISIBLE_AREA_SIZE_DEFAULT = new(1280, 640), VISIBLE_AREA_SIZE_ULTRAWIDE = new(1280, 460);
    private static readonly string[] HEADER =
    [
        "██      ██  ██      ██  ██      ██    ██████",
        "████    ██  ██      ██  ██      ██  ██      ██",
        "██  ██  ██  ██      ██  ██      ██  ██      ██    ██████      ████████",
        "██    ████  ██      ██  ██      ██  ██      ██  ██      ██  ████",
        "██      ██  ██      ██    ██  ██    ██      ██  ██      ██        ████",
        "██      ██    ██████        ██        ██████      ██████    ████████ v2.98",
        " ", "820386 CPU at 20MHZ", "Memory test: 2048K OK", " ", "LOADING OPERATING SYSTEM, PLEASE WAIT...", ".", ".", ".", ".", ".", ".",
    ];

    internal ScrollArea _scrollable = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    internal Label _text = null!;
    internal SceneObject _imageContainer = null!;
    internal Image _image = null!;
    internal Label _imageDateTime = null!;
    internal AudioSource _audioSource = null!;
    private ScrollBar _bar = null!;
    /// <summary>
    /// What is printed, what is being typed, and the last line entered. The screen is the first two
    /// joined.
    /// </summary>
    private string _finalText = "", _currentLineText = "", _prevText = "";
    private bool _initialized;
    /// <summary>The current line was not typed by the player, so the first letter that he types replaces it.</summary>
    private bool _isPrepared;
    /// <summary>
    /// The first stops typing, the second closing. An open picture sets just the second, so the
    /// player can still type.
    /// </summary>
    private protected bool _busy, _preventClose;
    /// <summary>Since it was opened: told when it closes.</summary>
    private protected readonly Dictionary<string, string> _actionsSucceded = [];

    public override bool PreventClose => _preventClose;
    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.BACK];

    internal string Screen => _finalText + _currentLineText;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnGameOver.Add(End);
        EventManager.OnLevelComplete.Add(End);
        _bar = new(_scrollable, _scrolltrack, _ruler);
        _imageContainer.Active = false;
        // Has to come before the first prompt, which is built from the path.
        GoToRoot();
    }

    protected override void OnOpen()
    {
        var visible = Misc.GetResolutionRatio() == Misc.ResolutionRatio.TWENTYONE_BY_NINE ? VISIBLE_AREA_SIZE_ULTRAWIDE : VISIBLE_AREA_SIZE_DEFAULT;
        _scrollable.Size = visible with { Y = visible.Y - visible.Y % (_text.PreferredSize.Y / _text.Lines.Count) };       // whole lines
        _scrolltrack.Size = _scrolltrack.Size with { Y = _scrollable.Size.Y };
        ScrollToEnd();
        SfxManager.Instance.Play(_audioSource, "UI/console-view-loop", loop: true, 0.5f, ignoreTimeScale: true);
        Run(Change.Every(BLINK_CURSOR_INTERVAL, () => _text.Cursor = !_text.Cursor, inRealTime: true));
        // Later openings skip the boot and show the text as it was left.
        if (!_initialized)
            Run(Boot());
    }

    private IEnumerator<Wait> Boot()
    {
        _busy = _preventClose = true;
        foreach (string line in HEADER.Concat(GameData.Locale.consoleViewWelcomeMessages))
        {
            yield return Wait.RealSeconds(LINE_INTERVAL);
            OutputLine(line);
        }
        // Prints the first prompt, which OnBooted needs in place when it prepares a command behind
        // it.
        BlankLines(2);
        OnBooted();
        _initialized = true;
        _busy = _preventClose = false;
    }

    /// <summary>Called at the first prompt.</summary>
    private protected virtual void OnBooted() { }

    /// <summary>Tells what it does line by line, and hears nothing meanwhile.</summary>
    private protected void Work(string title, IEnumerable<string> steps, Action done)
    {
        // Set before the coroutine starts, so that keys left over from the same frame are already
        // ignored.
        _busy = _preventClose = true;
        BlankLines(1, prompt: false);
        OutputLine(title);
        Run(WorkOn(steps, done));
    }

    private IEnumerator<Wait> WorkOn(IEnumerable<string> steps, Action done)
    {
        foreach (string step in steps)
        {
            yield return Wait.RealSeconds(1);
            OutputLine(step);
        }
        // No prompt is printed by the work itself; the callback has to do it, and it runs while
        // input is still shut out.
        done();
        _busy = _preventClose = false;
    }

    protected override void OnFrame()
    {
        float wheel = Input.Axis("NavigateWithMouseWheel");
        if (wheel != 0)
            Scroll(MathF.Sign(wheel));
        // Scaled by real time: 60 steps a second, each a tenth of the visible height, make six
        // heights a second at any frame rate.
        if (Input.Held("NavigateUp"))
            Scroll(Time.RealDelta * 60);
        else if (Input.Held("NavigateDown"))
            Scroll(-Time.RealDelta * 60);
        if (Input.Pressed("NavigateRight"))
            RepeatPrevText();
        // Before the text is set, so that a letter shows in the frame in which it was typed.
        Type();
        _text.Text = Screen;
    }

    /// <summary>After the display has read the same key, which would close the whole view.</summary>
    protected override void OnLateFrame()
    {
        if (Input.Pressed("Back"))
            PutImageAway();
    }

    /// <summary>Whoever types wants to see what he types.</summary>
    private void PutImageAway()
    {
        if (_imageContainer.Active)
            _imageContainer.Active = _preventClose = false;
    }

    private void Type()
    {
        foreach (var press in Input.Keys)
        {
            // Checked for each key, not once per frame: an Enter among them may start some work,
            // and the keys after it are then dropped.
            if (_busy)
                return;
            if (_isPrepared && press.Repeats)
                continue;       // the key that has opened it is still held
            // Enter only closes the picture here and isn't run as an empty command. Held down, it
            // does neither, so the Enter that opened the picture can't close it at once.
            if (_imageContainer.Active && press.Key is (Key.Enter or Key.KeypadEnter))
            {
                if (!press.Repeats)
                    PutImageAway();
                continue;
            }
            // A letter replaces a prepared command, while space and backspace edit it as if the
            // player had typed it.
            if (ConsoleViewUtils.AcceptedKeyCode(press.Key))
                _currentLineText = (_isPrepared ? "" : _currentLineText) + ConsoleViewUtils.GetCharFromKeyCode(press.Key);
            else if (press.Key == Key.Space)
                _currentLineText += " ";
            else if (press.Key == Key.Backspace)
                _currentLineText = _currentLineText[..Math.Max(0, _currentLineText.Length - 1)];
            else if (press.Key is Key.Enter or Key.KeypadEnter && !press.Repeats)
                Enter();
            else
                continue;
            // Any accepted key makes the line the player's own; ignored keys skip this and leave
            // it prepared.
            _isPrepared = false;
            if (_currentLineText != "")     // else the line may just have opened it
                PutImageAway();
            Click();
            ScrollToEnd();
        }
    }

    private void Enter()
    {
        _prevText = _currentLineText;
        _finalText += _prevText;
        // Emptied before the command runs, because its output redraws the screen, and the line
        // would stand there twice.
        _currentLineText = "";
        int space = _prevText.IndexOf(' ');
        // Only the first space splits: "open my file" gives "open" and "my file", and "dir" gives
        // "dir" and an empty argument.
        Execute(space < 0 ? _prevText : _prevText[..space], space < 0 ? "" : _prevText[(space + 1)..]);
    }

    private void RepeatPrevText()
    {
        if (_prevText == "" || _busy)
            return;
        PutImageAway();
        // Replaces what was being typed but doesn't run it; Enter is still needed.
        _currentLineText = _prevText;
        Click();
        ScrollToEnd();
    }

    private static void Click() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "keyboard-typing", 0.15f);

    private protected void OutputLine(string line)
    {
        // The break goes before the line, not after it, so typed text continues right behind a
        // prompt.
        _finalText += "\n" + line;
        Click();
        ScrollToEnd();
    }

    /// <summary>With the next prompt below them.</summary>
    private protected void BlankLines(int amount, bool prompt = true)
    {
        // The next line brings its own break, so an amount of 1 leaves exactly one empty line
        // between the two.
        _finalText += new string('\n', amount);
        if (prompt)
            OutputLine(Prompt);
    }

    private void ScrollToEnd()
    {
        // The label needs the new text first, since its height is measured next. Offset 0 is the
        // end of the text.
        _text.Text = Screen;
        _bar.Fit(_text.PreferredSize.Y);
        _bar.ScrollTo(0);
    }

    /// <summary>A tenth of what is seen at a time.</summary>
    private void Scroll(float steps)
    {
        // Text that fits doesn't scroll. With 640 visible of 6400, one step moves the offset by
        // 640 / 6400 / 10 = 0.01.
        if (_scrollable.ContentHeight > _scrollable.Size.Y)
            _bar.ScrollTo(_bar.Offset + steps * _scrollable.Size.Y / _scrollable.ContentHeight / 10);
    }

    /// <summary>Ignores input while it closes: a command started now would never finish.</summary>
    public override void Hide()
    {
        _busy = true;
        base.Hide();
    }

    protected override void OnClose()
    {
        // Undoes what Hide has set, or the terminal would be deaf when opened again.
        _busy = _preventClose = false;
        SfxManager.Instance.Stop(_audioSource);
    }

    protected override void OnClosed()
    {
        foreach (var (action, systemId) in _actionsSucceded)
            EventManager.OnConsoleViewActionSuccess.Dispatch(action, systemId);
        // Emptied after the dispatch, so the next closing doesn't report the same actions again.
        _actionsSucceded.Clear();
    }
}
