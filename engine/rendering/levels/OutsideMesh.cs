namespace Engine;

/// <summary>What lies between the rooms: a square that follows the view. Roofs are open where the plan of the level has rooms; an outside further down goes on below them.</summary>
internal static class OutsideMesh
{
    /// <summary>Above the ledges of hidden rooms.</summary>
    private const float ABOVE = 0.2f;
    /// <summary>The sea moves in waves: pieces across, and how large they are.</summary>
    private const int PIECES = 48;
    private const float PIECE = 5;

    private static readonly Dictionary<LevelStyle, Mesh> _meshes = [];

    private static bool IsSea(LevelStyle style) => style.Outside?.Ground.Pattern == Pattern.Sea;

    internal static Matrix4x4 Place(LevelStyle style, View view)
    {
        // Waves would swim if they did not go from one of their pieces to the next.
        if (IsSea(style))
            return Matrix4x4.CreateTranslation(new Vector3(MathF.Round(view.Focus.X / PIECE), 0, MathF.Round(view.Focus.Z / PIECE)) * PIECE);
        // The deeper the outside lies, the more of it is seen.
        float size = view.Breadth * 2 * MathF.Max(1, 1 - 1.3f * (style.Outside?.Height ?? 0) / view.Eye.Y);
        return Matrix4x4.CreateScale(size, 1, size) * Matrix4x4.CreateTranslation(view.Focus with { Y = 0 });
    }

    internal static Mesh Of(LevelStyle style)
    {
        if (_meshes.TryGetValue(style, out var mesh))
            return mesh;
        var builder = new MeshBuilder();
        float height = style.Outside?.Height ?? style.WallHeight + ABOVE;
        if (IsSea(style))
            AddSea(builder, style.Outside!.Ground, height, PitMesh.Lean(style.Pits[0].Drift));
        else
            builder.Quad(new(-1, height, -1), new(2, 0, 0), new(0, 0, 2), Vector3.UnitY, style.Outside?.Ground ?? style.Roof, Vector4.One);
        return _meshes[style] = builder.ToMesh(style.Outside == null ? Traits.Outside | Traits.Roofs : Traits.Outside);
    }

    /// <summary>It goes as what fills the pits does, which lies over it.</summary>
    private static void AddSea(MeshBuilder builder, Finish finish, float height, Vector3 lean)
    {
        const float BELOW = 0.05f;
        for (int i = 0; i < PIECES * PIECES; i++)
        {
            foreach (var (x, z) in (ReadOnlySpan<(int, int)>)[(0, 0), (1, 0), (1, 1), (0, 1)])
                builder.Corner(new Vector3(i % PIECES + x - PIECES / 2, 0, i / PIECES + z - PIECES / 2) * PIECE + new Vector3(0, height - BELOW, 0), lean, finish, 1);
            builder.Close(4);
        }
    }
}
