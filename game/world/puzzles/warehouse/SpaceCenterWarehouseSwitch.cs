namespace Drossen;

/// Opens whatever listens to it, once its riddle is answered.
public sealed class SpaceCenterWarehouseSwitch : AbstractConsole
{
    protected override IInGameOverview View => SpaceCenterWarehousePuzzleView.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnSpaceCenterWarehousePuzzleViewClosed.Add(OnSpaceCenterWarehousePuzzleViewClosed);
    }

    private void OnSpaceCenterWarehousePuzzleViewClosed(bool puzzleCompleted)
    {
        if (!puzzleCompleted || disabled)
            return;
        OnSwitchStateChange.Dispatch();
        SetAsUsed();
    }
}
