namespace Drossen;

/// <summary>Flushes the waste depot, once its levers are set right.</summary>
public sealed class FlushControlRoomConsole : AbstractConsole
{
    internal POISymbol? _poiSymbol;

    protected override IInGameOverview View => FlushPuzzleView.Instance;

    protected override void OnStart()
    {
        base.OnStart();
        if (Level2.WasteDepotFlushed)
            OnSolved();
    }

    protected override void OnSolved()
    {
        base.OnSolved();
        _poiSymbol?.ManuallyHide();
    }
}
