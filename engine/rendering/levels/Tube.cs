namespace Engine;

/// <summary>A tube that winds through a place: cables, hoses, roots, arteries.</summary>
public sealed class Tube : Component
{
    private const int SIDES = 10, STEPS = 5;
    /// <summary>Rings are left out where the tube bends by less than this.</summary>
    private const float STRAIGHT = 0.005f;

    /// <summary>Where it runs: right, up and ahead for each point, in its object's own space.</summary>
    public List<float> Way { get; set; } = [];
    public float Radius { get; set; } = 1;
    /// <summary>How much thicker and thinner it grows on its way.</summary>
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
        builder.Tube(Needed(rings), SIDES, Finish);
        return builder.ToMesh();
    }

    /// <summary>Straight stretches have rings at their ends alone: rails would cost as much as whole walls.</summary>
    private static (Vector3 Middle, float Radius)[] Needed((Vector3 Middle, float Radius)[] rings)
    {
        List<(Vector3 Middle, float Radius)> needed = [rings[0]];
        for (int last = 0, i = 1; i < rings.Length; i++)
            if (i == rings.Length - 1 || !IsStraight(rings.AsSpan(last, i + 2 - last)))
                needed.Add(rings[last = i]);
        return [.. needed];
    }

    private static bool IsStraight(ReadOnlySpan<(Vector3 Middle, float Radius)> rings)
    {
        var (first, last) = (rings[0], rings[^1]);
        float length = Vector3.Distance(first.Middle, last.Middle);
        foreach (var (middle, radius) in rings)
        {
            float share = length > 0 ? Vector3.Distance(first.Middle, middle) / length : 0;
            if (Vector3.Distance(middle, Vector3.Lerp(first.Middle, last.Middle, share)) > STRAIGHT || MathF.Abs(radius - float.Lerp(first.Radius, last.Radius, share)) > STRAIGHT)
                return false;
        }
        return true;
    }
}
