namespace Engine;

/// A tube that winds through a place: cables, hoses, roots, arteries.
public sealed class Tube : Component
{
    private const int SIDES = 10, STEPS = 5;

    /// Where it runs: right, up and ahead for each point, in its object's own space.
    public List<float> Way { get; set; } = [];
    public float Radius { get; set; } = 1;
    /// How much thicker and thinner it grows on its way.
    public float Lumps { get; set; }
    public Finish Finish { get; set; } = new(Pattern.Trim, Color.Parse("#22282A"));

    protected override void OnStart()
    {
        var renderer = Get<Renderer>() ?? Object.Add<Renderer>();
        renderer.Mesh = Build([.. Way.Chunk(3).Select(point => new Vector3(point[0], point[1], point[2]))]);
    }

    private Mesh Build(Vector3[] points)
    {
        var builder = new MeshBuilder();
        int count = (points.Length - 1) * STEPS + 1;
        var rings = new (Vector3 Middle, float Radius)[count];
        for (int i = 0; i < count; i++)
        {
            float tip = MathF.Min(1, MathF.Min(i, count - 1 - i) / (float)STEPS + 0.25f);
            rings[i] = (Along(points, i / (float)STEPS), Radius * tip * (1 + Lumps * MathF.Sin(i * 1.7f) * MathF.Cos(i * 0.61f)));
        }
        builder.Tube(rings, SIDES, Finish);
        return builder.ToMesh();
    }

    /// A soft curve through all points.
    private static Vector3 Along(Vector3[] points, float at)
    {
        int i = Math.Min((int)at, points.Length - 2);
        float t = at - i;
        Vector3 a = points[Math.Max(i - 1, 0)], b = points[i], c = points[i + 1], d = points[Math.Min(i + 2, points.Length - 1)];
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }
}
