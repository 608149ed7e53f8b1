namespace Engine;

/// <summary>The moving and flickering lights of a view; what the level's plan of light holds is not among them.</summary>
internal static class Lamps
{
    private const int MOST = 32;
    /// <summary>The picture in tiles, each of which knows the lamps that reach it: see `light.glsl`.</summary>
    private const int ACROSS = 32, UP = 18;
    private static readonly Vector4 ALL_ROUND = Vector4.UnitW;

    private static readonly List<(Vector4 Place, Vector4 Color, Vector4 Direction)> _flashes = [];
    private static readonly Vector4[] _rows = new Vector4[MOST * 3];
    private static readonly Texture _rowTexture = new(MOST, 3, Pixel.Exact, sharp: true);
    private static readonly float[] _weights = new float[MOST];
    private static readonly Texture _tiles = new(ACROSS, UP, Pixel.Bits, sharp: true);
    private static readonly uint[] _near = new uint[ACROSS * UP];
    private static int _count;

    /// <summary>The spot that throws shadows.</summary>
    internal static Light? Spot { get; private set; }

    /// <summary>For one frame: muzzles, sparks, beams. The colour is linear.</summary>
    internal static void Flash(Vector3 place, float range, Vector3 color) => _flashes.Add((new(place, range), new(color, 0), ALL_ROUND));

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
        Array.Clear(_near);
        for (int i = 0; i < _count; i++)
            MarkTiles(view, _rows[i], Felt(_rows[i].W, _rows[i + MOST]), 1u << i);
        _tiles.Write<uint>(_near);
        if (_count == 0)
            _rows[0] = new(0, 1e4f, 0, 1);          // reaches nothing
        _rowTexture.Write<Vector4>(_rows);
    }

    /// <summary>Those in which a lamp's ball of light is seen, or a few more.</summary>
    private static void MarkTiles(View view, Vector4 place, float range, uint bit)
    {
        var way = new Vector3(place.X, place.Y, place.Z) - view.Eye;
        float depth = Vector3.Dot(way, view.Forward);
        var (left, right) = Reach(Vector3.Dot(way, view.Right), view.Camera.Reach.X, ACROSS);
        var (low, high) = Reach(Vector3.Dot(way, view.Up), view.Camera.Reach.Y, UP);
        for (int y = low; y <= high; y++)
            for (int x = left; x <= right; x++)
                _near[x + y * ACROSS] |= bit;

        (int From, int To) Reach(float off, float reach, int tiles)
        {
            float near = depth - range, far = depth + range;
            if (near < view.Near)
                return (0, tiles - 1);
            float from = (off - range) / (off < range ? near : far), to = (off + range) / (off > -range ? near : far);
            return (Tile(from), Tile(to));

            int Tile(float at) => (int)Math.Clamp((at / reach + 1) / 2 * tiles, 0, tiles - 1);
        }
    }

    /// <summary>How far from a lamp one still sees that it is there: well inside of its range, where that is long.</summary>
    private static float Felt(float range, Vector4 color)
    {
        const float LEAST = 0.008f;
        float strongest = MathF.Max(color.X, MathF.Max(color.Y, color.Z)), low = 0, high = range;
        for (int i = 0; i < 6; i++)
        {
            float middle = (low + high) / 2, left = 1 - middle * middle / (range * range);
            if (strongest * left * left / (1 + middle * middle * 0.045f) > LEAST)       // as in `light.glsl`
                low = middle;
            else
                high = middle;
        }
        return high;
    }

    private static void Add(View view, Light light)
    {
        var color = new Vector4(light.Color.Linear * light.Intensity, 0);
        if (light.Kind != LightKind.Spot)
        {
            Add(view, new(light.Place, light.Range), color, ALL_ROUND);
            return;
        }
        // Its edge is soft over two fifths of the cone.
        float outer = MathF.Cos(light.Angle * MathF.PI / 360), soft = (1 - outer) * 0.4f;
        Add(view, new(light.Place, light.Range), color, new Vector4(light.Direction, -outer) / soft);
    }

    /// <summary>Where there are too many, the weakest gives way.</summary>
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
        (_rows[slot], _rows[slot + MOST], _rows[slot + MOST * 2], _weights[slot]) = (place, color, direction, weight);
    }

    internal static void Set(Shader shader)
    {
        shader.Set("lampTiles", _tiles, 6);
        shader.Set("lampRows", _rowTexture, 8);
    }
}
