namespace Engine;

/// A flat mark on the floor or wall that its object looks at.
public sealed class Decal : Component
{
    public Material? Material { get; set; }
    public Vector2 Size { get; set; } = new(2, 2);
    public Vector4 TextureWindow { get; set; } = new(1, 1, 0, 0);
}
