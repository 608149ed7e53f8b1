namespace Engine;

/// Writing that stands in the world, read from the side that its object turns its back to.
public sealed class WorldText : Component
{
    public string Text { get; set; } = "";
    /// Height of a line in world units.
    public float Size { get; set; } = 1;
    public Color Color { get; set; } = Color.White;
}
