namespace Engine;

/// <summary>Shows all canvases that are marked as in play, as one picture: hide it, move it or shake it whole. Without one they are shown as they are.</summary>
public sealed class InPlayPicture : Element
{
    private static readonly List<InPlayPicture> _all = [];

    internal static bool Exists => _all.Count > 0;

    protected override void OnCreate() => _all.Add(this);
    protected override void OnDestroy() => _all.Remove(this);

    protected override void Draw(Brush brush) => Canvas.PaintInPlay(brush, ScreenPosition - Canvas.Screen / 2);
}
