namespace Engine;

/// <summary>Lets the light on its object pulse in time with the living surfaces of the level.</summary>
public sealed class Heartbeat : Component
{
    /// <summary>Beats a second of a heart at rest.</summary>
    public const float REST = 0.7f;
    /// <summary>The part of the light that does not go out between the beats.</summary>
    private const float LEAST = 0.25f;

    private static float _pace = REST, _done;
    private static double _since;

    private Light _light = null!;
    private float _most;

    /// <summary>The pulse of all living surfaces in beats a second; 0 stops it.</summary>
    public static float Pace
    {
        get => _pace;
        set => (_done, _since, _pace) = (Phase, Time.Now, value);
    }

    /// <summary>How much of the present beat is over.</summary>
    internal static float Phase => (float)((_done + (Time.Now - _since) * _pace) % 1);

    internal static void Reset() => (_done, _since, _pace) = (0, 0, REST);

    protected override void OnStart()
    {
        _light = Get<Light>()!;
        _most = _light.Intensity;
    }

    protected override void OnFrame() => _light.Intensity = _most * float.Lerp(LEAST, 1, Math.Min(1, Strength(Transform.Position)));

    /// <summary>As in `motion.glsl`: 0 to 1.</summary>
    public static float Strength(Vector3 place)
    {
        if (_pace <= 0)
            return 0;
        var way = place - Drawing.Focus;
        float t = (Phase + new Vector2(way.X, way.Z).Length() * 0.03f) % 1;
        return Wave((t - 0.12f) * 11) + 0.6f * Wave((t - 0.36f) * 10);

        static float Wave(float x) => MathF.Exp(-x * x);
    }
}
