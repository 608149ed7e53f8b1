namespace Drossen;

/// The way that the tip of a swung weapon has just gone. It hangs in the air while a blow that lands stops the clock.
public sealed class BladeTrail : Component
{
    private const float LIFE = 0.09f;
    private const int PARTS = 4;            // drawn between two frames: a blade goes round, not by corners

    internal Line _line = null!;
    internal Transform _tip = null!;
    private readonly List<(Vector3 Place, double Time)> _way = [];

    protected override void OnEnable()
    {
        _way.Clear();
        _line.Points.Clear();
    }

    protected override void OnLateFrame()
    {
        _way.Add((_tip.Position, Time.Now));
        while (_way[0].Time < Time.Now - LIFE)
            _way.RemoveAt(0);
        _line.Points.Clear();
        for (int i = 0; i + 1 < _way.Count; i++)
            for (int part = 0; part < PARTS; part++)
                _line.Points.Add(Between(i, (float)part / PARTS));
    }

    /// On the curve through the places around it.
    private Vector3 Between(int i, float t)
    {
        Vector3 before = _way[Math.Max(i - 1, 0)].Place, from = _way[i].Place, to = _way[i + 1].Place, after = _way[Math.Min(i + 2, _way.Count - 1)].Place;
        return Vector3.Lerp(from, to, t) + t * (1 - t) / 2 * ((1 - t) * (2 * from - before - to) + t * (2 * to - from - after));
    }
}
