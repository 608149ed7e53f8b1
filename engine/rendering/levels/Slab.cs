namespace Engine;

/// <summary>A rectangle along the axes. Its corners go round it from the lowest one: first along x, or z where it faces x.</summary>
internal readonly record struct Slab(Vertex A, Vertex B, Vertex C, Vertex D)
{
    /// <summary>Neighbouring pieces overlap by this much. Without it there would be pixels between pieces whose corners don't meet.</summary>
    private const float OVERLAP = 0.005f;

    private bool IsFlat => A.Normal.Y != 0;
    private float From => A.Normal.X != 0 ? A.Position.Z : A.Position.X;
    private float Low => IsFlat ? A.Position.Z : A.Position.Y;
    private float High => IsFlat ? D.Position.Z : D.Position.Y;
    /// <summary>The same for all that lie in one plane and look to the same side.</summary>
    private (Vector3 Normal, float Away) Plane => (A.Normal, Vector3.Dot(A.Position, A.Normal));

    /// <summary>Of four corners, in any order round it.</summary>
    internal static Slab Of(ReadOnlySpan<Vertex> corners)
    {
        int lowest = 0;
        for (int i = 1; i < 4; i++)
            if (Sum(corners[i]) < Sum(corners[lowest]))
                lowest = i;
        var (second, last) = (corners[(lowest + 1) % 4], corners[(lowest + 3) % 4]);
        var first = corners[lowest];
        bool isAlong = first.Normal.X != 0 ? second.Position.Z != first.Position.Z : second.Position.X != first.Position.X;
        return isAlong ? new(first, second, corners[(lowest + 2) % 4], last) : new(first, last, corners[(lowest + 2) % 4], second);

        static float Sum(in Vertex corner) => corner.Position.X + corner.Position.Y + corner.Position.Z;
    }

    /// <summary>As few and large as what they carry allows, the highest first. Where no graphics card is, small ones cost much: squares of points are lit even if a triangle covers a part of them.</summary>
    internal static IEnumerable<Slab> Join(List<Slab> slabs) =>
        slabs.GroupBy(slab => slab.Plane).SelectMany(JoinInPlane).OrderByDescending(slab => slab.C.Position.Y).Select(slab => slab.Widen());

    /// <summary>Where two bodies touch, nobody sees their sides.</summary>
    internal static IEnumerable<Slab> WithoutTouching(List<Slab> sides) =>
        sides.GroupBy(side => (side.A.Position, side.C.Position)).Where(same => same.All(side => side.A.Normal == same.First().A.Normal)).SelectMany(same => same);

    private static List<Slab> JoinInPlane(IEnumerable<Slab> slabs)
    {
        var rows = Join(slabs.OrderBy(slab => slab.Low).ThenBy(slab => slab.High).ThenBy(slab => slab.From), Beside);
        return Join(rows.OrderBy(slab => slab.From).ThenBy(slab => slab.Low), Above);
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

    /// <summary>Upright ones end at what lies above and below them.</summary>
    private Vertex Moved(Vertex corner, int along, int across) =>
        corner with { Position = corner.Position + (IsFlat ? new Vector3(along, 0, across) : A.Normal.X != 0 ? new Vector3(0, 0, along) : new Vector3(along, 0, 0)) * OVERLAP };
}
