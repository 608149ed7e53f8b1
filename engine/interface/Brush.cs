namespace Engine;

/// What an element draws itself with, in its own units.
public sealed class Brush
{
    /// The element's rectangle; its pivot is the origin.
    public Rect Area { get; internal set; }

    public void Fill(Rect area, Color color) { }

    public void Frame(Rect area, Color color, float width) { }
}
