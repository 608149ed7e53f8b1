namespace Drossen.Workbench;

/// <summary>The robot's keys and mouse: all that it has.</summary>
internal sealed class Hands
{
    private const float TAP = 0.05f;

    private static readonly Key[] _ways = [Key.W, Key.D, Key.S, Key.A];
    private readonly HashSet<Key> _held = [];
    private readonly Queue<(Key Key, float At)> _releases = new();
    private readonly Dictionary<Key, float> _rests = [];
    private float _time;

    internal void Frame(float seconds)
    {
        _time += seconds;
        while (_releases.TryPeek(out var release) && release.At <= _time)
            Input.Set(_releases.Dequeue().Key, 0);
    }

    /// <summary>Then the key rests for so many seconds; false while it does.</summary>
    internal bool Tap(Key key, float rest = 0.3f)
    {
        if (_time < _rests.GetValueOrDefault(key))
            return false;
        _rests[key] = _time + rest;
        Input.Set(key, 1);
        _releases.Enqueue((key, _time + TAP));
        return true;
    }

    internal void Hold(Key key, bool down = true)
    {
        if (down ? _held.Add(key) : _held.Remove(key))
            Input.Set(key, down ? 1 : 0);
    }

    /// <summary>With four keys there are eight ways, turned by the camera; none stands still.</summary>
    internal void Walk(Vector3 direction)
    {
        direction = Misc.Normalize(Controls.OnStick(direction with { Y = 0 }));
        for (int i = 0; i < _ways.Length; i++)
            Hold(_ways[i], Vector3.Dot(direction, Angle.Direction(i * 90)) > 0.38f);
    }

    internal static void Point(Vector3 place)
    {
        if (Camera.Main is { } camera)
        {
            var pixel = camera.ToScreen(place);
            Input.MoveMouse(new(pixel.X, pixel.Y));
        }
    }

    internal void Release()
    {
        foreach (var key in _held)
            Input.Set(key, 0);
        _held.Clear();
    }
}
