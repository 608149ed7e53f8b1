namespace Engine;

/// <summary>How far each unit of a plan lies from the nearest edge: above 0 inside, below 0 outside. Roofs are cut by it, banks slope by it, foam and what creeps over floors read it.</summary>
internal sealed class Depths
{
    private const float FARTHEST = 60, ACROSS = 1.414f;

    private readonly Vector2 _corner;
    private readonly int _width, _height;
    private readonly float[] _values;

    /// <summary>`near` is right on both sides of an edge; farther off it may say no more than the side.</summary>
    internal Depths(Vector2 corner, int width, int height, Func<int, int, float> near)
    {
        (_corner, _width, _height, _values) = (corner, width, height, new float[width * height]);
        Parallel.For(0, height, z =>
        {
            for (int x = 0; x < width; x++)
                _values[x + z * width] = near(x, z);
        });
        var edges = (float[])_values.Clone();
        Parallel.For(0, height, z =>
        {
            for (int x = 0; x < width; x++)
                if (!IsAtEdge(edges, x, z))
                    _values[x + z * width] = edges[x + z * width] > 0 ? FARTHEST : -FARTHEST;
        });
        for (int z = 0; z < height; z++)
            for (int x = 0; x < width; x++)
                Near(x, z, -1);
        for (int z = height - 1; z >= 0; z--)
            for (int x = width - 1; x >= 0; x--)
                Near(x, z, 1);
    }

    internal float this[int x, int z] => _values[Math.Clamp(x, 0, _width - 1) + Math.Clamp(z, 0, _height - 1) * _width];

    /// <summary>Between the middles of units.</summary>
    internal float At(Vector2 place)
    {
        var p = place - _corner - new Vector2(0.5f);
        int x = (int)MathF.Floor(p.X), z = (int)MathF.Floor(p.Y);
        return float.Lerp(float.Lerp(this[x, z], this[x + 1, z], p.X - x), float.Lerp(this[x, z + 1], this[x + 1, z + 1], p.X - x), p.Y - z);
    }

    private bool IsAtEdge(float[] all, int x, int z)
    {
        bool isInside = all[x + z * _width] > 0;
        for (int j = Math.Max(z - 1, 0); j <= Math.Min(z + 1, _height - 1); j++)
            for (int i = Math.Max(x - 1, 0); i <= Math.Min(x + 1, _width - 1); i++)
                if (all[i + j * _width] > 0 != isInside)
                    return true;
        return false;
    }

    /// <summary>One step farther than the neighbours that were reckoned before.</summary>
    private void Near(int x, int z, int side)
    {
        Take(x + side, z, 1);
        Take(x, z + side, 1);
        Take(x + side, z + side, ACROSS);
        Take(x - side, z + side, ACROSS);

        void Take(int i, int j, float step)
        {
            if (i < 0 || j < 0 || i >= _width || j >= _height)
                return;
            ref float own = ref _values[x + z * _width];
            float other = _values[i + j * _width];
            if (own > 0 && other > 0)
                own = MathF.Min(own, other + step);
            else if (own <= 0 && other <= 0)
                own = MathF.Max(own, other - step);
        }
    }
}
