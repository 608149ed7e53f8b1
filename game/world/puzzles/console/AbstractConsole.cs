namespace Drossen;

/// Opens a view, as often as the player likes.
public abstract class AbstractConsole : BaseSwitch
{
    protected abstract IInGameOverview View { get; }

    /// Who holds a gamepad can't type, and some don't want to.
    private protected static bool IsTypingHard =>
        Input.LastController == Controller.Gamepad || GameData.IS_STEAM_DECK || GameData.saveGameData?.gameplayModifiers.Contains("NoInteractiveTerminals") == true;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.useConsoleMessage;
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) => View.Show();
}
