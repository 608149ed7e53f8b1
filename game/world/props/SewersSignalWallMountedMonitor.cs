/*
 * Blinks the negative sign until the flush puzzle is solved, and the positive one after that. The
 * blinking looks up _currentActiveSign at each change, so OnPuzzleSolved only swaps that field and
 * needs no new routine.
 */
namespace Drossen;

/// <summary>Blinks a sign that the waste depot is full, and another one once it was flushed.</summary>
public sealed class SewersSignalWallMountedMonitor : Component
{
    private const float BLINK_DELAY = 0.5f;

    internal SceneObject _quadPositive = null!, _quadNegative = null!;
    private SceneObject _currentActiveSign = null!;

    protected override void OnCreate()
    {
        _quadPositive.Active = _quadNegative.Active = false;
        // The depot may have been flushed before this monitor was created.
        _currentActiveSign = Level2.WasteDepotFlushed ? _quadPositive : _quadNegative;
        EventManager.OnPuzzleSolved.Add(OnPuzzleSolved);
    }

    protected override void OnStart() => Run(Change.Blink(BLINK_DELAY, on => _currentActiveSign.Active = on));

    private void OnPuzzleSolved(InGameOverview puzzle)
    {
        if (puzzle is not FlushPuzzleView)
            return;
        // After the swap the blinking no longer reaches this sign, which would stay lit if it was
        // on.
        _quadNegative.Active = false;
        _quadPositive.Active = true;
        _currentActiveSign = _quadPositive;
    }
}
