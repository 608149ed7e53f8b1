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
        renderer.Mesh = Build(new(Way));
    }

    private Mesh Build(Spline way)
    {
        var builder = new MeshBuilder();
        int count = way.Count * STEPS + 1;
        var rings = new (Vector3 Middle, float Radius)[count];
        for (int i = 0; i < count; i++)
        {
            float tip = MathF.Min(1, MathF.Min(i, count - 1 - i) / (float)STEPS + 0.25f);
            rings[i] = (way.Along(i / (float)STEPS), Radius * tip * (1 + Lumps * MathF.Sin(i * 1.7f) * MathF.Cos(i * 0.61f)));
        }
        builder.Tube(rings, SIDES, Finish);
        return builder.ToMesh();
    }
}
