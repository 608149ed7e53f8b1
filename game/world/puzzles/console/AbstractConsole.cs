namespace Drossen;

/// Opens a view, as often as the player likes. One that is a puzzle does so until it is solved, and whatever listens to the console learns of that.
public abstract class AbstractConsole : BaseSwitch
{
    private bool _isOpen;

    protected AbstractConsole() => _messageLocaleID = nameof(Locale.useConsoleMessage);

    protected abstract IInGameOverview View { get; }

    /// Who holds a gamepad can't type, and some don't want to.
    private protected static bool IsTypingHard =>
        Input.LastController == Controller.Gamepad || GameData.IS_STEAM_DECK || GameData.saveGameData?.gameplayModifiers.Contains("NoInteractiveTerminals") == true;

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

    /// Others may have the same view.
    private void OnPuzzleSolved(InGameOverview puzzle)
    {
        if (!_isOpen || disabled)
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
