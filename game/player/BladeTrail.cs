namespace Drossen;

/// <summary>A trail behind the tip of a swung melee weapon.</summary>
public sealed class BladeTrail : Component
{
    private const float LIFE = 0.09f;
    private const int PARTS = 10;           // pieces between two frames, so that the trail is round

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

    /// <summary>A point between two frames, on a circle round the player.</summary>
    private Vector3 Between(int i, float t)
    {
        Vector3 center = Object.Root.Transform.Position, from = _way[i].Place - center, to = _way[i + 1].Place - center;
        float yaw = Angle.Lerp(Angle.Of(from), Angle.Of(to), t), reach = float.Lerp(Flat(from), Flat(to), t);
        return center + Angle.Direction(yaw) * reach + Vector3.UnitY * float.Lerp(from.Y, to.Y, t);
    }

    private static float Flat(Vector3 way) => new Vector2(way.X, way.Z).Length();
}
