namespace Engine;

/// The light on its object beats with all that lives round it.
public sealed class Heartbeat : Component
{
    /// The part of the light that does not go out between the beats.
    private const float LEAST = 0.25f;

    private Light _light = null!;
    private float _most;

    protected override void OnStart()
    {
        _light = Get<Light>()!;
        _most = _light.Intensity;
    }

    protected override void OnFrame() => _light.Intensity = _most * float.Lerp(LEAST, 1, Math.Min(1, Strength(Transform.Position)));

    /// As in `motion.glsl`: 0 to 1.
    public static float Strength(Vector3 place)
    {
        var way = place - Drawing.Focus;
        float t = ((float)(Time.Now % 1000) * 0.7f + new Vector2(way.X, way.Z).Length() * 0.03f) % 1;
        return Wave((t - 0.12f) * 11) + 0.6f * Wave((t - 0.36f) * 10);

        static float Wave(float x) => MathF.Exp(-x * x);
    }
}
