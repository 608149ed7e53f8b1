namespace Engine;

/// A flat rectangle of floor. Its corners go round it from the lowest x and z.
internal readonly record struct Slab(Vertex A, Vertex B, Vertex C, Vertex D)
{
    /// So far each lies over its neighbours: else points of the picture would fall between pieces whose corners don't meet.
    private const float OVERLAP = 0.005f;

    /// As few and large as what they carry allows, the highest first. Where no graphics card is, small ones cost much: squares of points are lit even if a triangle covers a part of them.
    internal static IEnumerable<Slab> Join(List<Slab> slabs)
    {
        var rows = Join(slabs.OrderByDescending(slab => slab.A.Position.Y).ThenBy(slab => slab.A.Position.Z).ThenBy(slab => slab.A.Position.X), Beside);
        return Join(rows.OrderByDescending(slab => slab.A.Position.Y).ThenBy(slab => slab.A.Position.X).ThenBy(slab => slab.A.Position.Z), Above).Select(slab => slab.Widen());
    }

    private static List<Slab> Join(IEnumerable<Slab> ordered, Func<Slab, Slab, Slab?> join)
    {
        List<Slab> joined = [];
        foreach (var slab in ordered)
            if (joined.Count > 0 && join(joined[^1], slab) is { } both)
                joined[^1] = both;
            else
                joined.Add(slab);
        return joined;
    }

    private static Slab? Beside(Slab left, Slab right) =>
        left.B.Position == right.A.Position && left.C.Position == right.D.Position && AreAlike(left.A, left.B, right.A, right.B) && AreAlike(left.D, left.C, right.D, right.C)
            ? new(left.A, right.B, right.C, left.D) : null;

    private static Slab? Above(Slab low, Slab high) =>
        low.D.Position == high.A.Position && low.C.Position == high.B.Position && AreAlike(low.A, low.D, high.A, high.D) && AreAlike(low.B, low.C, high.B, high.C)
            ? new(low.A, low.B, high.C, high.D) : null;

    private static bool AreAlike(params ReadOnlySpan<Vertex> corners)
    {
        foreach (var corner in corners)
            if (corner.Color != corners[0].Color || corner.Surface != corners[0].Surface || corner.Bones != corners[0].Bones)
                return false;
        return true;
    }

    private Slab Widen() => new(Moved(A, -1, -1), Moved(B, 1, -1), Moved(C, 1, 1), Moved(D, -1, 1));

    private static Vertex Moved(Vertex corner, int x, int z) => corner with { Position = corner.Position + new Vector3(x, 0, z) * OVERLAP };
}
