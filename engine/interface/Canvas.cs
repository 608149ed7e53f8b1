namespace Engine;

/// <summary>Shows the elements below its object, in the order of the objects; later ones lie above. A canvas below another is a part of it.</summary>
public sealed class Canvas : Component
{
    /// <summary>In pixels of the font: one line of text is 16 high. The width follows the screen; one that is narrower than 16:10 is higher instead, so that nothing is cut off.</summary>
    public const float ScreenHeight = 540;
    private const float LeastWidth = 864;

    private static readonly List<Canvas> _all = [];
    private static readonly Pointer _pointer = new();
    private static readonly List<Element> _underPointer = [];
    private static bool _isSorted;
    private int _order;

    /// <summary>Higher ones lie above; among equals the later one.</summary>
    public int Order
    {
        get => _order;
        set => (_order, _isSorted) = (value, false);
    }

    /// <summary>Part of the one picture that an `InPlayPicture` shows, hides and shakes.</summary>
    public bool InPlay { get; set; }
    /// <summary>For layout numbers that were made for a canvas of this width; 0 for none. Texts keep their size.</summary>
    public float ReferenceWidth { get; set; }

    public float Width => Display.Width / Factor / Unit;
    public float Height => Display.Height / Factor / Unit;

    /// <summary>Canvas pixels in a unit of layout.</summary>
    internal float Unit => ReferenceWidth > 0 ? Display.Width / Factor / ReferenceWidth : 1;

    internal static Vector2 Screen => new(Display.Width, Display.Height);
    /// <summary>Screen pixels in a canvas pixel.</summary>
    internal static float Factor => MathF.Min(Display.Height / ScreenHeight, Display.Width / LeastWidth);

    /// <summary>The origin is in the middle.</summary>
    internal Frame Frame
    {
        get
        {
            var half = new Vector2(Width, Height) / 2;
            return new(Matrix3x2.CreateScale(Unit * Factor) * Matrix3x2.CreateTranslation(Screen / 2), new(-half, half));
        }
    }

    /// <summary>The outermost one on or above an object.</summary>
    internal static Canvas? Of(SceneObject o)
    {
        Canvas? canvas = null;
        for (var at = o; at != null; at = at.Parent)
            canvas = at.Get<Canvas>() ?? canvas;
        return canvas;
    }

    /// <summary>What lies under a point of the screen and catches the pointer, topmost first.</summary>
    public void Under(Vector2 pixel, List<Element> found)
    {
        found.Clear();
        if (!IsActive)
            return;
        (_pointer.Pixel, _pointer.Found) = (pixel, found);
        Show(Object, Frame.Of(Object), new(default, Screen), _pointer);
        found.Reverse();
    }

    public Element? Topmost(Vector2 pixel)
    {
        Under(pixel, _underPointer);
        return _underPointer.Count > 0 ? _underPointer[0] : null;
    }

    /// <summary>All that is shown now, from the lowest up.</summary>
    internal static void PaintAll(Brush brush)
    {
        if (!_isSorted)
            _all.Sort((a, b) => a.Order != b.Order ? a.Order.CompareTo(b.Order) : a.Object.Number.CompareTo(b.Object.Number));
        _isSorted = true;
        foreach (var canvas in _all)
            if (!canvas.InPlay || !InPlayPicture.Exists)
                canvas.Paint(brush, default);
    }

    internal static void PaintInPlay(Brush brush, Vector2 shift)
    {
        foreach (var canvas in _all)
            if (canvas.InPlay)
                canvas.Paint(brush, shift);
    }

    private void Paint(Brush brush, Vector2 shift)
    {
        if (Object.Parent?.GetAbove<Canvas>() != null)
            return;
        var (pixel, effects) = (brush.Pixel, brush.Sheet.Effects);
        brush.Pixel = 1 / Unit;
        if (Object.Get<ScreenEffects>() is { ChangesPicture: true } own)
            brush.Sheet.Effects = own;
        var frame = Frame;
        Show(Object, frame with { ToScreen = frame.ToScreen * Matrix3x2.CreateTranslation(shift) }, new(default, Screen), brush);
        (brush.Pixel, brush.Sheet.Effects) = (pixel, effects);
    }

    /// <summary>`inside` is what the objects below `o` hang in.</summary>
    private static void Show(SceneObject o, in Frame inside, Rect clip, IVisitor visitor)
    {
        foreach (var child in o.ChildList)
        {
            if (!child.IsActive || child.Get<Canvas>() is { IsActive: false })
                continue;
            Element? first = null;
            for (int i = 0; i < child.Components.Count; i++)
                if (child.Components[i] is Element element)
                {
                    first ??= element;
                    if (element.IsActive)
                        visitor.Visit(element, element.Place(inside), clip);
                }
            var below = inside.Below(child, first);
            if (below.ToScreen.GetDeterminant() != 0)
                Show(child, first?.Inside(below) ?? below, first is { Clips: true } ? clip.Within(below.OnScreen) : clip, visitor);
        }
    }

    protected override void OnEnable()
    {
        _all.Add(this);
        _isSorted = false;
    }

    protected override void OnDisable() => _all.Remove(this);
}
