namespace Drossen.Content;

/// <summary>Rings that lie flat, a unit large.</summary>
internal static class Rings
{
    internal static readonly Mesh Whole = Make(32, 0.93f, 1), Dashed = Make(144, 0.985f, 4), Toothed = Make(144, 0.96f, 12);

    /// <param name="dash">So many sides are drawn, and then as many left out, unless it is 1.</param>
    private static Mesh Make(int sides, float inner, int dash)
    {
        var vertices = new Vertex[sides * 2];
        var indices = new List<int>();
        for (int i = 0; i < sides; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
            for (int j = 0; j < 2; j++)
                vertices[i * 2 + j] = new()
                {
                    Position = new Vector3(sin, 0, cos) * (j == 0 ? inner : 1), Normal = Vector3.UnitY, Color = uint.MaxValue, Bones = 255 << 16,
                };
            int a = i * 2, b = (i + 1) % sides * 2;
            if (dash == 1 || i / dash % 2 == 0)
                indices.AddRange([a, a + 1, b + 1, a, b + 1, b]);
        }
        return new(vertices, [.. indices], [new(0, indices.Count)]);
    }
}
