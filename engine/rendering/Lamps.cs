namespace Engine;

/// The moving and flickering lights of a view; what the level's plan of light holds is not among them.
internal static class Lamps
{
    private const int MOST = 32;

    private static readonly List<(Vector4 Place, Vector4 Color, Vector4 Direction)> _flashes = [];
    private static readonly Vector4[] _places = new Vector4[MOST], _colors = new Vector4[MOST], _directions = new Vector4[MOST];
    private static readonly float[] _weights = new float[MOST];
    private static int _count;

    /// The spot that throws shadows.
    internal static Light? Spot { get; private set; }

    /// For one frame: muzzles, sparks, beams. The colour is linear.
    internal static void Flash(Vector3 place, float range, Vector3 color) => _flashes.Add((new(place, range), new(color, -2), default));

    internal static void EndFrame() => _flashes.Clear();

    internal static void Collect(View view)
    {
        _count = 0;
        Spot = null;
        foreach (var light in Light.All)
            if (!light.Baked && light.Intensity > 0 && view.Frustum.Touches(light.Transform.Position, light.Range))
                if (light.Kind == LightKind.Spot && light.Shadows && (Spot == null || light.Intensity > Spot.Intensity))
                    Spot = light;
        foreach (var light in Light.All)
            if (light != Spot && !light.Baked && light.Intensity > 0)
                Add(view, light);
        foreach (var (place, color, direction) in _flashes)
            Add(view, place, color, direction);
    }

    private static void Add(View view, Light light)
    {
        bool isSpot = light.Kind == LightKind.Spot;
        Add(view, new(light.Place, light.Range),
            new(light.Color.Linear * light.Intensity, isSpot ? MathF.Cos(light.Angle * MathF.PI / 360) : -2),
            isSpot ? new(light.Direction, 0) : default);
    }

    /// Where there are too many, the weakest gives way.
    private static void Add(View view, Vector4 place, Vector4 color, Vector4 direction)
    {
        var at = new Vector3(place.X, place.Y, place.Z);
        if (!view.Frustum.Touches(at, place.W))
            return;
        float weight = (color.X + color.Y + color.Z) * place.W / (20 + Vector3.Distance(at, view.Focus));
        int slot = _count;
        if (_count < Quality.Now.Lamps)
            _count++;
        else
        {
            slot = 0;
            for (int i = 1; i < _count; i++)
                if (_weights[i] < _weights[slot])
                    slot = i;
            if (_weights[slot] >= weight)
                return;
        }
        (_places[slot], _colors[slot], _directions[slot], _weights[slot]) = (place, color, direction, weight);
    }

    internal static void Set(Shader shader)
    {
        int count = Math.Max(_count, 1);
        if (_count == 0)
            _places[0] = default;                   // reaches nothing
        shader.Set("lampCount", count);
        shader.Set("lampPlace", _places.AsSpan(0, count));
        shader.Set("lampColor", _colors.AsSpan(0, count));
        shader.Set("lampDirection", _directions.AsSpan(0, count));
    }
}
