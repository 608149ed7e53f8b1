/*
 * Lists the bindings that may be changed, in two columns with the reset button last, and lets the
 * player replace them. A chosen entry leads to WaitForKey, which shows the question and starts the
 * capture; a captured key goes through Keep, which saves and rebuilds the rows, and a cancelled
 * one straight to EndWaiting. While _waitingForKey is set, the menu reads no input of its own, and
 * it is cleared only a moment after the answer.
 */
namespace Drossen;

/// <summary>Lets the player give other keys to the game's actions. What is changed is kept at once.</summary>
public abstract class ControlsMapping : MenuView
{
    /// <summary>A pause before and after asking for a key, so that the same press isn't taken both as a command and as the answer.</summary>
    private const float PAUSE = 0.1f, HEIGHT = 22;

    internal SceneObject _entriesContainer = null!, _messageObject = null!;
    internal Label _message = null!;
    internal MenuItem _btnReset = null!;
    internal float _columnDistance;
    internal bool _inGame;
    private readonly KeyCapture _inputMapper = new() { WayOut = "Back" };
    private bool _waitingForKey;

    /// <summary>Rows in each of the two columns.</summary>
    private int Half => (_items.Count + 1) / 2;

    protected abstract Controller[] Controllers { get; }
    /// <summary>The actions that may have another key.</summary>
    protected abstract string[] Actions { get; }
    protected abstract bool IsListed(Binding binding);

    /// <summary>
    /// Evaluated afresh on each use, so it reflects the bindings as they are now.
    /// </summary>
    private IEnumerable<Binding> Listed => Controllers.SelectMany(Bindings.Of).Where(binding => Actions.Contains(binding.Action) && IsListed(binding));

    protected override void OnCreate()
    {
        base.OnCreate();
        _btnReset.SetAction(ResetDefaultBindings);
        // Escape and Start cancel the capture on a conflict; other keys are added although they
        // are in use elsewhere.
        _inputMapper.OnConflict = key => key is Key.Escape or Key.Start ? Conflict.Cancel : Conflict.Add;        // the way out of every menu
        _inputMapper.OnCaptured = _ => Keep();
        _inputMapper.OnCancelled = EndWaiting;
        EventManager.OnLanguageChange.Add(SetupItems);
    }

    public override void Show()
    {
        SetupItems();
        _messageObject.Active = _waitingForKey = false;
        base.Show();
    }

    private void SetupItems()
    {
        // The reset button is the one row that outlives a rebuild; the others are created anew
        // from the bindings.
        foreach (var item in _items)
            if (item != _btnReset)
                item.Object.Destroy();
        // With the button in it, the list is never empty, so Half is at least 1 and can be divided
        // by.
        _items = [.. Listed.Select(AddEntry), _btnReset];
        _btnReset.SetText(GameData.Locale.reset);
        // With 7 items Half is 4: 0 to 3 fill the left column, 4 to 6 the right, and item 5 stands
        // in the second column, 22 below the top.
        for (int i = 0; i < _items.Count; i++)
            _items[i].Get<Element>()!.Position = new(i / Half * _columnDistance, -(i % Half) * HEIGHT);
    }

    private MenuItem AddEntry(Binding binding)
    {
        var entry = Templates.Create<ControlsMappingEntry>("UI/ControlsMappingEntry", _entriesContainer)!;
        // Tells the entry whether another listed action now has the same key. Actions that share
        // their default key don't count as a clash.
        entry.Init(binding, Listed.Any(other => other != binding && other.Key == binding.Key && other.Default != binding.Default));
        entry.OnMappingStart.Add(asked => Run(WaitForKey(asked)));
        return entry;
    }

    protected override void OnFrame()
    {
        if (_waitingForKey)
            return;
        base.OnFrame();
        // Left and right both jump to the other column. With 7 items, 1 leads to 5 and 5 back to
        // 1; 3 would lead to 7 and is held at 6, the last.
        if (MenuKeys.Horizontal != 0)
            NavigateToItem(Math.Min((_focusedItemInd + Half) % (2 * Half), _items.Count - 1));
        if (Input.Pressed("Back"))
            Back();
    }

    private IEnumerator<Wait> WaitForKey(Binding binding)
    {
        _message.Text = Question(binding);
        _messageObject.Active = _waitingForKey = true;
        // The flag is set before this pause and the capture starts after it, so the confirming
        // press reaches neither the menu nor the capture.
        yield return Wait.RealSeconds(PAUSE);
        _inputMapper.Start(binding);
    }

    /// <summary>The question for a new key, which names the device that the key must be on.</summary>
    private static string Question(Binding binding) => binding.Controller switch
    {
        Controller.Mouse => GameData.Locale.pressAnyMouseButton,
        Controller.Gamepad => binding.Default.IsWholeAxis() ? GameData.Locale.tiltAnyStick : GameData.Locale.pressAnyButton,
        _ => GameData.Locale.pressAnyKey,
    };

    private void ResetDefaultBindings()
    {
        foreach (var controller in Controllers)
            Bindings.Restore(controller);
        Keep();
    }

    private void Keep()
    {
        Bindings.Save();
        SetupItems();
        // The old rows are destroyed by now, so the new one at the same index has to be given the
        // focus.
        _items[_focusedItemInd].Focus();
        EndWaiting();
    }

    private void EndWaiting()
    {
        _messageObject.Active = false;
        // The message goes at once, but input stays off for another 0.1 seconds, or the new key
        // could also work as a command here.
        Run(ResetWaitingForKey());
    }

    private IEnumerator<Wait> ResetWaitingForKey()
    {
        yield return Wait.RealSeconds(PAUSE);
        _waitingForKey = false;
    }

    public override void Back()
    {
        // Ends the capture before the view changes, so that no later key is taken for an answer.
        _inputMapper.Stop();
        base.Back();
        if (_inGame)
            PauseScreen.Instance.ChangeView(PauseScreen.View.OPTIONS);
        else
            StartScreen.Instance.ChangeView(StartScreen.View.OPTIONS);
    }
}
