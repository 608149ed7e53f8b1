namespace Engine;

/// <summary>Shows what a camera sees.</summary>
public class SceneView : Element
{
    private readonly Picture _picture = new(16, 16);

    public Camera Eye
    {
        get;
        set
        {
            field = value;
            field.Target = _picture;
        }
    } = null!;

    protected override void OnLateFrame()
    {
        var size = Rect.Size;
        // Its blocks are made large when the interface is drawn.
        if (EffectPass.Blocks(Eye, (int)size.X) is { } blocks)
            size = new(blocks, blocks * size.Y / size.X);
        _picture.Resize(Math.Max(1, (int)size.X), Math.Max(1, (int)size.Y));
    }

    protected override void OnDestroy() => _picture.Free();

    protected override void Draw(Brush brush) => brush.Scene(_picture, brush.Area, Color);
}
