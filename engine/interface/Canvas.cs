namespace Engine;

/// Shows the elements below its object, in the order of the objects; later ones lie above. A canvas below another is a part of it.
public sealed class Canvas : Component
{
    /// In pixels of the font: one line of text is 16 high. The width follows the screen.
    public const float ScreenHeight = 540;

    private static readonly List<Canvas> _all = [];

    /// Higher ones lie above.
    public int Order { get; set; }
    /// Part of the one picture that an `InPlayPicture` shows, hides and shakes.
    public bool InPlay { get; set; }
    /// For layout numbers that were made for a canvas of this width; 0 for none. Texts keep their size.
    public float ReferenceWidth { get; set; }

    /// Canvas pixels in a unit of layout.
    internal float Unit => ReferenceWidth > 0 ? ScreenWidth / ReferenceWidth : 1;

    public float Width => ScreenWidth / Unit;
    public float Height => ScreenHeight / Unit;

    /// Screen pixels in a canvas pixel.
    internal static float Factor => Screen.Y / ScreenHeight;
    internal static Vector2 Screen => new(1280, 720);
    private static float ScreenWidth => Screen.X / Factor;

    /// The origin is in the middle.
    internal Frame Frame
    {
        get
        {
            var half = new Vector2(Width, Height) / 2;
            return new(Matrix3x2.CreateScale(Unit * Factor) * Matrix3x2.CreateTranslation(Screen / 2), new(-half, half));
        }
    }

    /// What lies under a point of the screen and catches the pointer, topmost first.
    public void Under(Vector2 pixel, List<Element> found)
    {
        found.Clear();
        if (IsActive)
            Search(Object, Frame, pixel, found);
        found.Reverse();
    }

    private static void Search(SceneObject o, in Frame parent, Vector2 pixel, List<Element> found)
    {
    }

    protected override void OnEnable() => _all.Add(this);
    protected override void OnDisable() => _all.Remove(this);
}
