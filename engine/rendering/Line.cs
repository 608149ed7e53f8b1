namespace Engine;

/// A lit thread through points of the world.
public sealed class Line : Component
{
    /// Changed in place or written anew; drawn as it is at the end of the frame.
    public List<Vector3> Points { get; set; } = [];
    public float StartWidth { get; set; } = 0.2f;
    public float EndWidth { get; set; } = 0.2f;
    public Color Color { get; set; } = Color.White;
}
