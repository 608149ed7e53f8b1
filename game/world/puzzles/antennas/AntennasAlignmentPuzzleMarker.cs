namespace Drossen;

/// <summary>One antenna on the puzzle's screen: so many steps off the line. Who moves it moves the next one too.</summary>
public sealed class AntennasAlignmentPuzzleMarker : Component
{
    private const int MAX_RANGE = 4;
    private const float STEP = 128, GLIDE = 12;

    internal AntennasAlignmentPuzzleMarker? _relatedMarker;
    /// <summary>How far the other one goes for each step, and which way.</summary>
    internal int _relatedMarkerSteps;
    /// <summary>What slides on its rail, so far for each step.</summary>
    internal SceneObject? _slider;
    internal float _sliderStep;

    public int Step { get; private set; }

    /// <summary>At the end of its range it stands still, and so does the other.</summary>
    public void Move(int steps)
    {
        int way = Math.Sign(steps);
        for (; steps != 0 && Math.Abs(Step + way) <= MAX_RANGE; steps -= way)
        {
            Step += way;
            _relatedMarker?.Move(way * _relatedMarkerSteps);
        }
        Place();
    }

    /// <summary>Moves it to the middle without moving the related one.</summary>
    internal void Center()
    {
        Step = 0;
        Place();
    }

    private void Place() => Transform.LocalPosition = Transform.LocalPosition with { Y = Step * STEP * Transform.LocalScale.Y };

    protected override void OnFrame()
    {
        if (_slider == null)
            return;
        float place = _slider.Transform.LocalPosition.Y;
        _slider.Transform.LocalPosition = new(0, place + (Step * _sliderStep - place) * Math.Min(1, GLIDE * Time.RealDelta), 0);
    }
}
