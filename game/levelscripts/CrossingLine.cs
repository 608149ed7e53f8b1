namespace Drossen;

/// <summary>A line on the floor that shows the progress of a crossing, with a stop for each wave: completed ones are lit, the next one blinks.</summary>
public sealed class CrossingLine : Component
{
    private const float BLINK = 1;

    /// <summary>The first one is where it began.</summary>
    internal List<SceneObject> _stops = [];
    private int _reached;

    protected override void OnCreate() => EventManager.OnWaveEnd.Add(_ => _reached++);

    protected override void OnFrame()
    {
        int shining = _reached + (Time.Now % BLINK < BLINK / 2 ? 1 : 0);
        for (int i = 0; i < _stops.Count; i++)
            _stops[i].Active = i <= shining;
    }
}
