namespace Engine;

/// <summary>All that stands in great numbers round the rooms and in them, planted anew whenever rooms come or go. In tiles, of which few are in view.</summary>
internal sealed class Wilderness
{
    private const float TILE = 32;
    /// <summary>As far as one sees from the outermost room.</summary>
    private const float MARGIN = 64;

    internal delegate void Taker(Mesh mesh, in Instance instance, bool casts);

    private readonly record struct Plant(Growth Growth, Model Model, Vector3 Middle, float Radius, Instance Instance);

    private readonly Vector2 _corner;
    private readonly int _across, _up;
    private readonly List<Plant>[] _tiles;

    /// <summary>With the models of the growths; `floor` tells the kind of floor at a place, `away` how far it is from there to the nearest room.</summary>
    internal Wilderness(Vector2 low, Vector2 high, LevelStyle style, Model[] models, Func<Vector2, int> floor, Func<Vector2, float> away)
    {
        _corner = low - new Vector2(MARGIN);
        var size = high + new Vector2(MARGIN) - _corner;
        (_across, _up) = ((int)(size.X / TILE) + 1, (int)(size.Y / TILE) + 1);
        _tiles = new List<Plant>[_across * _up];
        Parallel.For(0, _tiles.Length, tile =>
        {
            _tiles[tile] = [];
            var corner = _corner + new Vector2(tile % _across, tile / _across) * TILE;
            for (int i = 0; i < models.Length; i++)
            {
                var growth = style.Growths[i];
                for (float z = 0; z < TILE; z += growth.Spacing)
                    for (float x = 0; x < TILE; x += growth.Spacing)
                        Add(_tiles[tile], growth, models[i], new(Mix(corner + new Vector2(x, z), i)), corner + new Vector2(x, z), growth.Floor < 0 ? style.Outside?.Height ?? style.WallHeight : 0, floor, away);
            }
        });
    }

    private static void Add(List<Plant> tile, Growth growth, Model model, Random dice, Vector2 square, float ground, Func<Vector2, int> floor, Func<Vector2, float> away)
    {
        var at = square + new Vector2(dice.NextSingle(), dice.NextSingle()) * growth.Spacing;
        float size = growth.Size * (1 + dice.NextSingle() * 0.5f), yaw = dice.NextSingle() * MathF.Tau, shade = 0.75f + dice.NextSingle() * 0.5f;
        if (dice.NextSingle() > growth.Share)
            return;
        if (growth.Floor >= 0 ? floor(at) != growth.Floor : !IsWithin(away(at), growth))
            return;
        var place = new Vector3(at.X, ground, at.Y);
        // From here up it stands in the light, and its upper side counts more: what stands on a floor is light all over.
        var instance = new Instance { Extra = new(-1, 0, dice.NextSingle(), 1), Window = growth.Floor < 0 ? new(ground + model.Bounds.Max.Y * size * 0.75f, 0, 0, 0) : new(0, 1.5f, 0, 0) };
        instance.Place(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationY(yaw) * Matrix4x4.CreateTranslation(place));
        instance.Wear(null, new(shade, shade, shade));
        tile.Add(new(growth, model, place + model.Bounds.Center * size, model.Bounds.Size.Length() / 2 * size, instance));
    }

    private static bool IsWithin(float reach, Growth growth) => reach >= growth.Away && (growth.Reach == 0 || reach <= growth.Reach);

    /// <summary>Well mixed: seeds that resemble each other give dice that do.</summary>
    private static int Mix(Vector2 square, int kind)
    {
        uint h = (uint)((int)MathF.Round(square.X * 4) * 73856093 ^ (int)MathF.Round(square.Y * 4) * 19349663 ^ kind * 83492791);
        h = (h ^ h >> 16) * 0x7feb352d;
        h = (h ^ h >> 15) * 0x846ca68b;
        return (int)(h ^ h >> 16);
    }

    /// <summary>What the view sees of it, bent by the wind.</summary>
    internal void Collect(View view, Taker add)
    {
        float reach = view.Breadth * 1.5f;
        var low = (new Vector2(view.Focus.X, view.Focus.Z) - new Vector2(reach) - _corner) / TILE;
        var high = (new Vector2(view.Focus.X, view.Focus.Z) + new Vector2(reach) - _corner) / TILE;
        for (int z = Math.Max(0, (int)low.Y); z <= Math.Min(_up - 1, (int)high.Y); z++)
            for (int x = Math.Max(0, (int)low.X); x <= Math.Min(_across - 1, (int)high.X); x++)
                foreach (ref readonly var plant in System.Runtime.InteropServices.CollectionsMarshal.AsSpan(_tiles[x + z * _across]))
                    if (view.Frustum.Touches(plant.Middle, plant.Radius))
                        add(view.IsPixelated ? plant.Model.GrownMesh : plant.Model.Mesh, Sway(plant), plant.Growth.Casts);
    }

    /// <summary>Gusts run over the wood; each tree also has a beat of its own.</summary>
    private static Instance Sway(in Plant plant)
    {
        var instance = plant.Instance;
        if (plant.Growth.Sway == 0)
            return instance;
        float time = Drawing.Clock, own = instance.Extra.Z * MathF.Tau;
        float gust = 0.6f + 0.4f * MathF.Sin(time * 0.5f + (plant.Middle.X + plant.Middle.Z) * 0.04f);
        instance.X.Y += plant.Growth.Sway * gust * (0.5f + MathF.Sin(time * 1.7f + own));
        instance.Z.Y += plant.Growth.Sway * gust * 0.6f * MathF.Sin(time * 1.3f + own * 2);
        return instance;
    }
}
