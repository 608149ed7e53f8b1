namespace Engine;

/// What lies between the rooms, flush with the tops of their walls: a square that follows the view. The plan of light says where it is open.
internal static class Roofs
{
    /// Just below the walls' own tops.
    private const float BELOW = 0.05f;

    private static readonly Dictionary<LevelStyle, Mesh> _meshes = [];

    /// From -1 to 1.
    internal static Mesh Of(LevelStyle style)
    {
        if (_meshes.TryGetValue(style, out var mesh))
            return mesh;
        var builder = new MeshBuilder();
        builder.Quad(new(-1, style.WallHeight - BELOW, -1), new(2, 0, 0), new(0, 0, 2), Vector3.UnitY, style.Roof, default);
        return _meshes[style] = builder.ToMesh();
    }
}
