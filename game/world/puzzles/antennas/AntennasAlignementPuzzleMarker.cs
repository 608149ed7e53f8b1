namespace Drossen;

/// One antenna on the puzzle's screen: so many steps off the line. Who moves it moves the next one too.
public sealed class AntennasAlignementPuzzleMarker : Component
{
    private const int MAX_RANGE = 4;
    private const float STEP = 128;

    internal AntennasAlignementPuzzleMarker? _relatedMarker;
    /// How far the other one goes for each step, and which way.
    internal int _relatedMarkerSteps;

    public int step { get; private set; }

    /// At the end of its range it stands still, and so does the other.
    public void Move(int steps)
    {
        int way = Math.Sign(steps);
        for (; steps != 0 && Math.Abs(step + way) <= MAX_RANGE; steps -= way)
        {
            step += way;
            _relatedMarker?.Move(way * _relatedMarkerSteps);
        }
        Transform.LocalPosition = Transform.LocalPosition with { Y = step * STEP * Transform.LocalScale.Y };
    }
}
