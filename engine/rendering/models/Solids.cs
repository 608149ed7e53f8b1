/*
 * Builds points with normals, and triangles over them, for one shape at a time, in a space centred
 * on that shape. Make empties the two lists and hands over to the builder for the form, so results
 * must be taken before the next call. A builder adds its points first, then sends their numbers
 * through Quad and Triangle, which drop collapsed triangles and set the winding by the normals.
 * Capsules, ellipsoids and rings share Rings. Turn is not applied here; a capsule alone already
 * lies in its model direction, taken from its two ends.
 */
namespace Engine;

/// <summary>The polygons of a single shape, about its own middle. Points on an edge that should look sharp come twice.</summary>
internal sealed class Solids(Detail detail)
{
    /// <summary>Of a coarse one: a bevel that shows from afar too.</summary>
    private const float BROAD = 0.25f;
    /// <summary>How far flat sides may lie inside of what is round.</summary>
    private readonly float _flat = detail == Detail.Shadow ? 0.3f : 0.1f;
    /// <summary>
    /// A detail that is neither Whole nor Shadow sets neither flag: it gets fewer sides but keeps
    /// broad box bevels.
    /// </summary>
    private readonly bool _isFine = detail == Detail.Whole, _isPlain = detail == Detail.Shadow;

    internal readonly List<(Vector3 Point, Vector3 Normal)> Points = [];
    internal readonly List<(int A, int B, int C)> Triangles = [];

    internal void Make(Shape shape)
    {
        Points.Clear();
        Triangles.Clear();
        switch (shape.Form)
        {
            case Form.Box: Box(shape); break;
            case Form.Cyl: Cylinder(shape); break;
            case Form.Cap: Capsule(shape); break;
            case Form.Ell: Ellipsoid(shape); break;
            case Form.Tor: Ring(shape); break;
        }
    }

    /// <summary>
    /// Callers need not mind the order of corners, but their normals must point outward, as the sum
    /// of the three decides whether b and c are swapped. Dropping triangles of almost no area lets
    /// builders send collapsed quads at poles and at edges without a bevel.
    /// </summary>
    private void Triangle(int a, int b, int c)
    {
        Vector3 p = Points[a].Point, cross = Vector3.Cross(Points[b].Point - p, Points[c].Point - p);
        if (cross.LengthSquared() < 1e-14f)
            return;
        bool isOutward = Vector3.Dot(cross, Points[a].Normal + Points[b].Normal + Points[c].Normal) > 0;
        Triangles.Add(isOutward ? (a, b, c) : (a, c, b));
    }

    /// <summary>
    /// Split from a to c. Where two neighbouring corners coincide, one half vanishes and the other
    /// stays, which is how poles are closed.
    /// </summary>
    private void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>Six flat sides; the bevels between them shade from one to the next.</summary>
    private void Box(Shape s)
    {
        var half = s.Size;
        // Below full detail only a Radius above BROAD gives a bevel, and in a shadow none does.
        // The limit of 0.9 of the smallest half size leaves some flat side between the bevels.
        float bevel = _isFine || s.Radius > BROAD && !_isPlain ? MathF.Min(s.Radius, MathF.Min(half.X, MathF.Min(half.Y, half.Z)) * 0.9f) : 0;
        for (int corner = 0; corner < 8; corner++)
        {
            Vector3 sign = new((corner & 1) * 2 - 1, (corner >> 1 & 1) * 2 - 1, (corner >> 2) * 2 - 1);
            // Each corner has three points, one for each side that meets there, numbered corner *
            // 3 + axis; the index sums below rest on this. Without a bevel the three share one
            // place but keep their own normals, so the edge looks sharp.
            for (int axis = 0; axis < 3; axis++)
            {
                var p = sign * (half - new Vector3(bevel));
                p[axis] = sign[axis] * half[axis];
                if (sign.Y > 0)
                    (p.X, p.Z) = (p.X * s.Taper.X, p.Z * s.Taper.Y);
                var normal = Vector3.Zero;
                normal[axis] = sign[axis];
                // The sides lean with the taper: half sizes of 1 and a Taper of 0.5 draw a side in
                // by 0.5 over a height of 2, so its normal rises by 0.25 before it is normalized.
                if (axis != 1)
                    normal.Y = (axis == 0 ? half.X * (1 - s.Taper.X) : half.Z * (1 - s.Taper.Y)) / (2 * half.Y);
                Points.Add((p, Vector3.Normalize(normal)));
            }
        }
        for (int axis = 0; axis < 3; axis++)
        {
            // u and v are the corner bits of the two other axes, w that of this one, so side 0 is
            // the low side and side w the high one.
            int u = 1 << (axis + 1) % 3, v = 1 << (axis + 2) % 3, w = 1 << axis;
            foreach (int side in (ReadOnlySpan<int>)[0, w])
                Quad(side * 3 + axis, (side | u) * 3 + axis, (side | u | v) * 3 + axis, (side | v) * 3 + axis);
            if (bevel <= 0)
                continue;
            int next = (axis + 1) % 3;      // the edges along the third axis
            // Each strip joins a side facing axis to one facing next, and v leads along the edge.
            // Four edges for each of three axes make all twelve.
            foreach (int edge in (ReadOnlySpan<int>)[0, w, u, w | u])
                Quad(edge * 3 + axis, (edge | v) * 3 + axis, (edge | v) * 3 + next, edge * 3 + next);
        }
        // The strips leave a three-cornered gap at each corner, which its own three points fill.
        if (bevel > 0)
            for (int corner = 0; corner < 24; corner += 3)
                Triangle(corner, corner + 1, corner + 2);
    }

    /// <summary>
    /// Fewer than three sides cannot close a ring, so such a value leaves the choice to the radius.
    /// </summary>
    private int Sides(Shape s, float radius) => Sides(s.Sides > 2 ? s.Sides : radius > 0.6f ? 14 : radius > 0.3f ? 10 : radius > 0.12f ? 8 : 6, radius);

    /// <summary>
    /// The middle of a flat side lies radius * (1 - cos(pi / n)) inside the circle; solved for n,
    /// this gives the fewest sides that stay within _flat. A radius of 1 and a _flat of 0.1 give 7.
    /// Raising small radii to five times _flat keeps the formula from going below 5, while fine
    /// stays the upper limit.
    /// </summary>
    private int Sides(int fine, float radius) => _isFine ? fine : Math.Min(fine, (int)MathF.Ceiling(MathF.PI / MathF.Acos(1 - _flat / MathF.Max(radius, _flat * 5))));

    private void Cylinder(Shape s)
    {
        float low = s.Size.X, high = s.Size.Y, half = s.Size.Z;
        int sides = Sides(s, MathF.Max(low, high));
        // Without a bevel the cap and side points coincide and Triangle drops the strips between
        // them. The slope lifts the side's normal where the bottom is wider and lowers it where
        // the top is.
        float bevel = _isFine ? MathF.Min(MathF.Min(0.06f, half * 0.5f), MathF.Max(low, high) * 0.25f) : 0, slope = (low - high) / (2 * half);
        int first = Points.Count;
        for (int i = 0; i < sides; i++)
        {
            // Corners of few sides stand between the axes, so that the sides face along them.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (i + (sides <= 6 ? 0.5f : 0)) / sides);
            Vector3 out_ = new(cos, 0, sin), normal = Vector3.Normalize(out_ with { Y = slope });
            // Four points for each side, from the bottom cap to the top one; the loop below counts
            // on this order and on the step of 4.
            Points.Add((out_ * MathF.Max(0, low - bevel) - Vector3.UnitY * half, -Vector3.UnitY));
            Points.Add((out_ * low - Vector3.UnitY * (half - bevel), normal));
            Points.Add((out_ * high + Vector3.UnitY * (half - bevel), normal));
            Points.Add((out_ * MathF.Max(0, high - bevel) + Vector3.UnitY * half, Vector3.UnitY));
        }
        for (int i = 0; i < sides; i++)
        {
            int a = first + i * 4, b = first + (i + 1) % sides * 4;
            for (int ring = 0; ring < 3; ring++)
                Quad(a + ring, b + ring, b + ring + 1, a + ring + 1);
            // A fan from the first point fills each cap; the first and last sides touch that point
            // already and would give empty triangles.
            if (i > 0 && i < sides - 1)
            {
                Triangle(first, a, b);
                Triangle(first + 3, a + 3, b + 3);
            }
        }
    }

    /// <summary>Rings of points round an axis, each with its height and radius; poles are rings of radius 0.</summary>
    private void Rings(int sides, ReadOnlySpan<(float Along, float Out, float NormalAlong, float NormalOut)> rings, Vector3 origin, Vector3 x, Vector3 y, Vector3 along)
    {
        // The three directions must be unit vectors at right angles, or the rings come out skewed
        // and the normals wrong.
        int first = Points.Count;
        foreach (var ring in rings)
            for (int i = 0; i < sides; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / sides);
                var out_ = x * cos + y * sin;
                Points.Add((origin + along * ring.Along + out_ * ring.Out, Vector3.Normalize(along * ring.NormalAlong + out_ * ring.NormalOut)));
            }
        for (int ring = 0; ring < rings.Length - 1; ring++)
            for (int i = 0; i < sides; i++)
            {
                // The modulo joins the last point of a ring to its first; the same place on the
                // next ring is sides further on.
                int a = first + ring * sides + i, b = first + ring * sides + (i + 1) % sides;
                Quad(a, b, b + sides, a + sides);
            }
    }

    private void Capsule(Shape s)
    {
        var along = s.Size - s.At;
        float length = along.Length(), thick = MathF.Max(s.Radius, s.Radius2);
        // Ends that coincide give no direction, so the Y axis is taken.
        along = length > 1e-5f ? along / length : Vector3.UnitY;
        // The helper axis changes when the capsule stands nearly upright, as the cross product of
        // parallel vectors is zero and cannot be normalized.
        var x = Vector3.Normalize(Vector3.Cross(along, MathF.Abs(along.Y) < 0.9f ? Vector3.UnitY : Vector3.UnitX));
        var y = Vector3.Cross(along, x);
        float a = s.Radius, b = s.Radius2, start = -length / 2;
        // Thin capsules and shadows get cones 0.6 of the radius long as ends. The others get a
        // ring between side and pole at 0.7, close to the sine of 45 degrees, so that the ends
        // look round.
        if (thick < 0.16f || _isPlain)
            Rings(s.Sides > 2 ? s.Sides : 5, [(start - a * 0.6f, 0, -1, 0), (start, a, -0.2f, 1), (start + length, b, 0.2f, 1), (start + length + b * 0.6f, 0, 1, 0)], default, x, y, along);
        else
            Rings(Sides(s.Sides > 2 ? s.Sides : thick < 0.5f ? 8 : 12, thick),
            [
                (start - a, 0, -1, 0), (start - a * 0.7f, a * 0.7f, -0.7f, 0.7f), (start, a, 0, 1),
                (start + length, b, 0, 1), (start + length + b * 0.7f, b * 0.7f, 0.7f, 0.7f), (start + length + b, 0, 1, 0),
            ], default, x, y, along);
    }

    private void Ellipsoid(Shape s)
    {
        float radius = MathF.Max(s.Size.X, MathF.Max(s.Size.Y, s.Size.Z));
        // The steps from pole to pole are held to half the sides and one more, so that a coarse
        // one is coarse both ways: 7 across allow 4 down.
        int across = Sides(s.Sides > 2 ? s.Sides : radius < 0.22f ? 6 : radius < 1 ? 10 : 16, radius), down = Math.Min(radius < 0.22f ? 4 : radius < 1 ? 6 : 10, across / 2 + 1);
        int first = Points.Count;
        Span<(float, float, float, float)> rings = stackalloc (float, float, float, float)[down + 1];
        for (int i = 0; i <= down; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / down);
            // The sine of pi is not quite zero in floats; a true zero makes the points of a pole
            // coincide.
            if (i == 0 || i == down)
                sin = 0;
            rings[i] = (cos, sin, cos, sin);
        }
        Rings(across, rings, default, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
        // Stretching comes after the triangles are made, so the area test in Triangle works on a
        // unit sphere whatever the size. Normals are divided by Size, not multiplied, to stay at
        // right angles to the stretched surface.
        for (int i = first; i < Points.Count; i++)
            Points[i] = (Points[i].Point * s.Size, Vector3.Normalize(Points[i].Normal / s.Size));
    }

    private void Ring(Shape s)
    {
        const int ROUND = 6;
        int sides = Sides(s.Sides > 2 ? s.Sides : s.Radius < 0.25f ? 8 : s.Radius < 1.2f ? 12 : 20, s.Radius);
        Span<(float, float, float, float)> rings = stackalloc (float, float, float, float)[ROUND + 1];
        // The last ring repeats the first, since Rings does not join its two ends; this closes the
        // tube. Detail changes only the sides round the ring, not ROUND.
        for (int i = 0; i <= ROUND; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / ROUND);
            rings[i] = (sin * s.Radius2, s.Radius + cos * s.Radius2, sin, cos);
        }
        Rings(sides, rings, default, Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY);
    }
}
