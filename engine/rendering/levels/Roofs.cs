namespace Engine;

/// What lies between the rooms and on their walls: a square that follows the view. The plan of light says where it is open.
internal static class Roofs
{
    /// Over the ledges of rooms that nobody knows of.
    private const float ABOVE = 0.2f;

    private static readonly Dictionary<LevelStyle, Mesh> _meshes = [];

    /// From -1 to 1.
    internal static Mesh Of(LevelStyle style)
    {
        if (_meshes.TryGetValue(style, out var mesh))
            return mesh;
        var builder = new MeshBuilder();
        builder.Quad(new(-1, style.WallHeight + ABOVE, -1), new(2, 0, 0), new(0, 0, 2), Vector3.UnitY, style.Roof, default);
        return _meshes[style] = builder.ToMesh();
    }
}
