namespace Drossen;

/// Opens a view, as often as the player likes.
public abstract class AbstractConsole : BaseSwitch
{
    protected abstract IInGameOverview View { get; }

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.useConsoleMessage;
        EventManager.OnInGameOverviewHidden.Add(StopInteracting);
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) => View.Show();
}
