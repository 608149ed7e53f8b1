namespace Drossen;

/// A sign on the map, above the thing that it belongs to. It is as large from near as from far, and what the volunteer looks for waits at the edge of the picture while it lies outside.
public sealed class MapSign : Component
{
    internal enum KIND { TASK, EXIT, BODY, KEY, LOCK, STATION, DROPPED }

    private const float HEIGHT = 3, LEGEND_FROM = 0.76f, TITLE_TO = 0.38f, TITLE = 0.1f;
    /// Shares of the picture: what lies farther out is under the frame.
    private static readonly Vector2 LOWEST = new(0.04f, 0.18f), HIGHEST = new(0.96f, 0.9f);

    internal KIND _kind;

    private bool WaitsAtEdge => _kind is KIND.TASK or KIND.EXIT or KIND.BODY or KIND.KEY;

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
        float across = seen.X / picture.X, written = across > LEGEND_FROM ? legend : across < TITLE_TO ? TITLE : 0;
        Transform.Position = map.ToWorld(Vector2.Clamp(new(seen.X, seen.Y), LOWEST * picture, (HIGHEST - new Vector2(0, written)) * picture), seen.Z);
    }
}
