namespace Drossen;

/// Opens the terminal of the botanical laboratory, as often as the player likes. Who has no keyboard finds it used.
public sealed class BotanicalLabConsole : BaseSwitch
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.useConsoleMessage;
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);
        if (Input.LastController == Controller.Gamepad || GameData.IS_STEAM_DECK || GameData.saveGameData?.gameplayModifiers.Contains("NoInteractiveTerminals") == true)
            Run(SwitchOff());
    }

    private IEnumerator<Wait> SwitchOff()
    {
        yield return Wait.RealSeconds(1);
        SetAsUsed();
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) => BotanicalLabConsoleView.Instance.Show();
}
