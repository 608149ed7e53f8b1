namespace Drossen;

/// <summary>A sign on the map above its object, of the same size at any zoom. Important ones stay visible at the edge of the picture when their object lies outside, smaller and with an arrow.</summary>
public sealed class MapSign : Component
{
    internal enum Kind { TASK, EXIT, BODY, KEY, LOCK, STATION, DROPPED, UNSEEN }

    private const float HEIGHT = 3, HALF = 5, AT_EDGE = 0.7f, ARROW = 12;

    internal Kind _kind;
    internal SceneObject _arrow = null!;

    internal bool WaitsAtEdge => _kind is Kind.TASK or Kind.EXIT or Kind.BODY or Kind.KEY;

    /// <summary>Lays it on its object, and returns what it covers of the screen.</summary>
    internal Rect Rest(Camera map)
    {
        Transform.Rotation = map.Transform.Rotation;
        Transform.LocalScale = new(map.FieldOfView / InGameMapViewer.DEFAULT_FOV);
        Transform.Position = Object.Parent!.Transform.Position with { Y = HEIGHT };
        _arrow.Active = false;
        return Covered(map);
    }

    internal Rect StepAside(Camera map, MapPlaces places) => Put(map, places.Find(Covered(map)));

    /// <summary>At the edge, where there is room for its arrow too.</summary>
    internal void Wait(Camera map, MapPlaces places)
    {
        var home = Covered(map).Middle;
        Transform.LocalScale *= AT_EDGE;
        var place = places.Find(Covered(map));
        var arrow = Way(place.Middle, home) * place.Width / (2 * HALF) * ARROW;
        var both = new Rect(Vector2.Min(place.Min, place.Min + arrow), Vector2.Max(place.Max, place.Max + arrow));
        var found = places.Find(both);
        places.Add(found);
        place = Put(map, new(place.Min + found.Min - both.Min, place.Max + found.Min - both.Min));
        Point(Way(place.Middle, home));
    }

    internal Rect Covered(Camera map) => MapPlaces.Cover(map, Transform, new(HALF));

    private Rect Put(Camera map, Rect place)
    {
        Transform.Position = map.ToWorld(place.Middle, map.ToScreen(Transform.Position).Z);
        return place;
    }

    /// <summary>None for less than a pixel: a smaller sign may find room where it belongs.</summary>
    private static Vector2 Way(Vector2 from, Vector2 to) => Vector2.Distance(from, to) < 1 ? Vector2.Zero : Vector2.Normalize(to - from);

    private void Point(Vector2 way)
    {
        _arrow.Active = way != Vector2.Zero;
        _arrow.Transform.LocalPosition = new(way * ARROW, 0);
        _arrow.Transform.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
    }
}
