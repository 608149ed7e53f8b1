namespace Drossen;

/// Flushes the waste depot, once its levers are set right.
public sealed class FlushControlRoomConsole : AbstractConsole
{
    internal POISymbol? _poiSymbol;

    protected override IInGameOverview View => FlushPuzzleView.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnFlushPuzzleViewClosed.Add(OnFlushPuzzleViewClosed);
    }

    private void OnFlushPuzzleViewClosed(bool puzzleCompleted)
    {
        if (!puzzleCompleted)
            return;
        SetAsUsed();
        _poiSymbol?.ManuallyHide();
    }
}
