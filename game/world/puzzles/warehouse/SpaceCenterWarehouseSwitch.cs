namespace Drossen;

/// <summary>Opens whatever listens to it, once its riddle is answered.</summary>
public sealed class SpaceCenterWarehouseSwitch : AbstractConsole
{
    protected override IInGameOverview View => SpaceCenterWarehousePuzzleView.Instance;
}
