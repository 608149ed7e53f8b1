namespace Engine;

/// <summary>Something drawn on a canvas. It hangs from a point of the nearest element above it, or of the canvas; y grows upward.</summary>
public abstract class Element : Component
{
    /// <summary>The point of the parent's rectangle that it hangs from; 0, 0 is the lower left corner.</summary>
    public Vector2 Anchor { get; set; } = Corner.Center;
    /// <summary>The point of its own that lies there; it turns and grows about it.</summary>
    public Vector2 Pivot { get; set; } = Corner.Center;
    public Vector2 Size { get; set; }
    /// <summary>Share of the parent's size that is added to `Size`: 1, 1 fills the parent.</summary>
    public Vector2 Stretch { get; set; }
    public Color Color { get; set; } = Color.White;
    /// <summary>Of itself and of all that hangs below it.</summary>
    public float Opacity { get; set; } = 1;
    public bool CatchesPointer { get; set; }
    /// <summary>Hides what hangs below it where it reaches beyond its rectangle.</summary>
    public bool Clips { get; set; }

    /// <summary>From the anchor to the pivot: the object's local position.</summary>
    public Vector2 Position
    {
        get => new(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        set => Transform.LocalPosition = new(value, Transform.LocalPosition.Z);
    }

    /// <summary>The pivot on the screen, in pixels.</summary>
    public Vector2 ScreenPosition
    {
        get => Vector2.Transform(default, Frame.Of(Object).ToScreen);
        set
        {
            var above = Object.Parent is { } parent ? Frame.Of(parent) : default;
            if (Matrix3x2.Invert(above.ToScreen, out var toParent))
                Position = Vector2.Transform(value, toParent) - above.Area.Min - Anchor * above.Area.Size;
        }
    }

    /// <summary>Puts it beside a point of the world that the main camera sees; `right` and `up` are in pixels of a screen 1080 high.</summary>
    public void Follow(Transform owner, float right = 0, float up = 0) => Follow(owner.DrawnPosition, right, up);

    public void Follow(Vector3 place, float right = 0, float up = 0)
    {
        if (Camera.Main is not { } camera)
            return;
        var at = camera.ToScreen(place);
        ScreenPosition = new Vector2(at.X, at.Y) + new Vector2(right, up) * Display.Height / 1080;
    }

    /// <summary>On the screen, in pixels; the box round it where it is turned.</summary>
    public Rect Rect => Frame.Of(Object).OnScreen;

    /// <summary>Hangs it from a corner of its parent by the same corner of its own.</summary>
    public void Hang(Vector2 corner, float x = 0, float y = 0)
    {
        Anchor = Pivot = corner;
        Position = new(x, y);
    }

    internal Frame Place(in Frame parent)
    {
        var size = Size + Stretch * parent.Area.Size;
        var min = -Pivot * size;
        return new(Frame.Turn(Transform, parent.Area.Min + Anchor * parent.Area.Size) * parent.ToScreen, new(min, min + size), parent.Opacity * Opacity);
    }

    /// <summary>What the objects below it hang in.</summary>
    internal virtual Frame Inside(in Frame own) => own;

    internal void Paint(Brush brush) => Draw(brush);

    protected abstract void Draw(Brush brush);
}
