namespace Drossen;

/// Opens whatever listens to it, once its riddle is answered.
public sealed class SpaceCenterWarehouseSwitch : AbstractConsole
{
    protected override IInGameOverview View => SpaceCenterWarehousePuzzleView.Instance;
}
