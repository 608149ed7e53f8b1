namespace Engine;

/// Shows all canvases that are marked as in play, as one picture: hide it, move it or shake it whole. Without one they are shown as they are.
public sealed class InPlayPicture : Element
{
    public InPlayPicture() => Stretch = Vector2.One;

    protected override void Draw(Brush brush) { }
}
