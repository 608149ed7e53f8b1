namespace Drossen;

/// <summary>Drains the pits of its part once the flush puzzle is solved, and shows what lay below the water.</summary>
public sealed class FlushedBasin : Component
{
    private const float DURATION = 11;

    internal float _depth = 7.6f;
    private SceneObject? _surface;

    protected override void OnCreate() => EventManager.OnPuzzleSolved.Add(OnPuzzleSolved);

    protected override void OnStart()
    {
        _surface = Object.Child("Shell/Surface");
        if (Level2.WasteDepotFlushed && _surface != null)
            _surface.Transform.LocalPosition = new(0, -_depth, 0);
    }

    private void OnPuzzleSolved(InGameOverview puzzle)
    {
        if (puzzle is FlushPuzzleView && _surface != null)
            Run(Change.Over(DURATION, t => _surface.Transform.LocalPosition = new(0, -Easing.EaseInOutSine(0, _depth, t), 0)));
    }
}
