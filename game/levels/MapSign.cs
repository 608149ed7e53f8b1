namespace Drossen;

/// A sign on the map above its object, of the same size at any zoom. Important ones stay visible at the edge of the picture when their object lies outside, smaller and with an arrow.
public sealed class MapSign : Component
{
    internal enum Kind { TASK, EXIT, BODY, KEY, LOCK, STATION, DROPPED, UNSEEN }

    private const float HEIGHT = 3, LEGEND_FROM = 0.76f, ROUND_LEGEND = 0.12f, TITLE_TO = 0.6f, TITLE = 0.2f, AT_EDGE = 0.7f, ARROW = 12;
    /// Shares of the picture: what lies farther out is under the frame.
    private static readonly Vector2 LOWEST = new(0.05f, 0.2f), HIGHEST = new(0.95f, 0.88f);

    internal Kind _kind;
    internal SceneObject _arrow = null!;

    private bool WaitsAtEdge => _kind is Kind.TASK or Kind.EXIT or Kind.BODY or Kind.KEY;

    /// <param name="legend">So much of the picture's height it takes, in the upper right corner.</param>
    internal void Place(Camera map, float legend)
    {
        Transform.Rotation = map.Transform.Rotation;
        Transform.LocalScale = new(map.FieldOfView / InGameMapViewer.DEFAULT_FOV);
        Transform.Position = Object.Parent!.Transform.Position with { Y = HEIGHT };
        if (!WaitsAtEdge)
            return;
        var seen = map.ToScreen(Transform.Position);
        var picture = new Vector2(Display.Width, Display.Height);
        float across = seen.X / picture.X, written = across < TITLE_TO ? TITLE : 0;
        bool isAtLegend = across > LEGEND_FROM && seen.Y / picture.Y > HIGHEST.Y - legend - ROUND_LEGEND;        // keep away from the legend, or it looks like a part of that
        var there = new Vector2(seen.X, seen.Y);
        var shown = Vector2.Clamp(there, LOWEST * picture, new Vector2(isAtLegend ? LEGEND_FROM - ROUND_LEGEND / 2 : HIGHEST.X, HIGHEST.Y - written) * picture);
        Transform.Position = map.ToWorld(shown, seen.Z);
        if (_arrow.Active = shown != there)
            Point(Vector2.Normalize(there - shown));
    }

    private void Point(Vector2 way)
    {
        Transform.LocalScale *= AT_EDGE;
        _arrow.Transform.LocalPosition = new(way * ARROW, 0);
        _arrow.Transform.LocalAngles = new(0, 0, float.RadiansToDegrees(MathF.Atan2(-way.X, way.Y)));
    }
}
