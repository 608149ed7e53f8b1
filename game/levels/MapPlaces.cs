namespace Drossen;

/// <summary>What is covered on the map, in pixels of the screen: whatever comes next finds the nearest place that is still free.</summary>
internal sealed class MapPlaces
{
    private const float SLACK = 0.5f;       // what only touches something is free
    private readonly List<Rect> _taken = [];
    private Rect _picture;

    /// <summary>The upright box round something flat that lies on the map.</summary>
    internal static Rect Cover(Camera map, Transform thing, Vector2 half)
    {
        var middle = At(default);
        var reach = Vector2.Max(Vector2.Abs(At(half) - middle), Vector2.Abs(At(half with { Y = -half.Y }) - middle));
        return new(middle - reach, middle + reach);

        Vector2 At(Vector2 point) => map.ToScreen(thing.ToWorld(new(point, 0))) is var seen ? new(seen.X, seen.Y) : default;
    }

    /// <summary>Begins anew.</summary>
    /// <param name="picture">Nothing finds a place outside of it.</param>
    internal void Clear(Rect picture)
    {
        _taken.Clear();
        _picture = picture;
    }

    internal void Add(Rect taken) => _taken.Add(taken);

    /// <summary>Also takes the space between it and the nearest corner of the picture: a sign there would look like a part of it.</summary>
    internal void AddToCorner(Rect taken, float gap)
    {
        var toMax = new Vector2(taken.Middle.X > _picture.Middle.X ? 1 : 0, taken.Middle.Y > _picture.Middle.Y ? 1 : 0);
        _taken.Add(new(Vector2.Lerp(_picture.Min, taken.Min - new Vector2(gap), toMax), Vector2.Lerp(taken.Max + new Vector2(gap), _picture.Max, toMax)));
    }

    internal bool IsFree(Rect place)
    {
        if (place.Within(_picture) is var seen && (seen.Width < place.Width - SLACK || seen.Height < place.Height - SLACK))
            return false;
        foreach (var taken in _taken)
            if (taken.Within(place) is { Width: > SLACK, Height: > SLACK })
                return false;
        return true;
    }

    /// <summary>The nearest free place touches something at its side or corner. Where all is full, it is the wished one.</summary>
    internal Rect Find(Rect wish)
    {
        var half = wish.Size / 2;
        var middle = Vector2.Clamp(wish.Middle, _picture.Min + half, _picture.Max - half);
        var best = wish = new(middle - half, middle + half);
        if (IsFree(wish))
            return wish;
        float least = float.MaxValue;
        foreach (var taken in _taken)
        {
            var (low, high) = (taken.Min - half, taken.Max + half);
            foreach (float x in (ReadOnlySpan<float>)[low.X, middle.X, high.X])
                foreach (float y in (ReadOnlySpan<float>)[low.Y, middle.Y, high.Y])
                {
                    var place = new Vector2(x, y);
                    if (Vector2.DistanceSquared(place, middle) is var far && far < least && IsFree(new(place - half, place + half)))
                        (best, least) = (new(place - half, place + half), far);
                }
        }
        return best;
    }
}
