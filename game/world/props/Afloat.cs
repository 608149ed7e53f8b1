namespace Drossen;

/// <summary>Floats on what fills a pit: it bobs and turns, and goes where that flows. What has left the pit comes back at the place where the stream begins.</summary>
public sealed class Afloat : Component
{
    private const float HEAVE = 0.18f, ROLL = 7, LONGEST_WAY = 200;

    internal float _turnSpeed = 14;
    private LevelShape? _water;
    private SceneObject? _surface;
    private Vector3 _place, _source;
    private float _own;

    protected override void OnStart()
    {
        _water = Object.Root.GetBelow<LevelShape>();
        _surface = _water?.Object.Child("Surface");
        _place = _source = Transform.Position;
        _own = Rng.Range(0, 100f);
        for (int i = 0; i < LONGEST_WAY && _water?.FlowAt(_source) is { } flow && flow.LengthSquared() > 0.01f; i++)
            _source -= Step(flow, 1 / flow.Length());
    }

    protected override void OnFrame()
    {
        if (_water?.FlowAt(_place) is { } flow)
            _place += Step(flow, Time.Delta);
        else
            _place = _source + Step(_water?.FlowAt(_source) ?? default, 0.2f);
        float time = (float)Time.Now + _own;
        Transform.Position = _place + new Vector3(0, MathF.Sin(time * 1.7f) * HEAVE + (_surface?.Transform.LocalPosition.Y ?? 0), 0);
        Transform.Angles = new(MathF.Sin(time * 1.3f) * ROLL, _own * 40 + time * _turnSpeed, MathF.Cos(time * 1.1f) * ROLL);
    }

    private static Vector3 Step(Vector2 flow, float seconds) => new Vector3(flow.X, 0, flow.Y) * seconds;
}
