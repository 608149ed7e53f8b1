namespace Drossen;

/// <summary>Opens a view, as often as the player likes. One that is a puzzle does so until it is solved, and whatever listens to the console learns of that.</summary>
public abstract class AbstractConsole : BaseSwitch
{
    private bool _isOpen;

    protected AbstractConsole() => _messageLocaleID = nameof(Locale.useConsoleMessage);

    protected abstract IInGameOverview View { get; }

    /// <summary>The player uses a gamepad or has chosen the modifier against typing: consoles then show buttons.</summary>
    private protected static bool IsTypingHard =>
        Input.LastController == Controller.Gamepad || GameData.IsSteamDeck || GameData.SaveGameData?.gameplayModifiers.Contains("NoInteractiveTerminals") == true;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnPuzzleSolved.Add(OnPuzzleSolved);
        EventManager.OnInGameOverviewHidden.Add(OnInGameOverviewHidden);
    }

    protected sealed override void InteractingBehaviour(Vector3 interactionPoint)
    {
        _isOpen = true;
        OpenView();
    }

    protected virtual void OpenView() => View.Show();

    /// <summary>The event comes from the view, which several consoles may share: only the one in use is solved.</summary>
    private void OnPuzzleSolved(InGameOverview puzzle)
    {
        if (!_isOpen || Disabled)
            return;
        GameData.Learn(puzzle.Object.Name);
        OnSolved();
    }

    protected virtual void OnSolved()
    {
        OnSwitchStateChange.Dispatch();
        SetAsUsed();
    }

    private void OnInGameOverviewHidden()
    {
        _isOpen = false;
        StopInteracting();
    }
}
