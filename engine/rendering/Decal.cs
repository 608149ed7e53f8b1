namespace Engine;

/// <summary>A flat mark on the floor or wall that its object looks at.</summary>
public sealed class Decal : Component
{
    internal static readonly List<Decal> All = [];

    public Material? Material { get; set; }
    public Vector2 Size { get; set; } = new(2, 2);
    /// <summary>The part of the material's picture that is shown; drawn patterns take another shape for each.</summary>
    public Vector4 TextureWindow { get; set; } = new(1, 1, 0, 0);

    internal float Seed => (Object.Number * 0.618f + TextureWindow.Z * 3.7f + TextureWindow.W * 7.1f) % 1;

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}
