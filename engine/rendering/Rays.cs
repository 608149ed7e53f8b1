namespace Engine;

/// <summary>Lines, and the dust in the light of lamps: long particles that nobody simulates.</summary>
internal static class Rays
{
    /// <summary>How much a sight line covers what lies below it: as light alone it would not be seen on a bright floor.</summary>
    private const float SIGHT_COVER = 2;

    /// <summary>How many there may be in this frame.</summary>
    internal static int Most
    {
        get
        {
            int most = Light.All.Count;
            foreach (var line in Line.All)
                most += line.Points.Count;
            return most;
        }
    }

    internal static void Collect()
    {
        foreach (var line in Line.All)
            for (int i = 1; i < line.Points.Count; i++)
                Add(line, i);
        foreach (var light in Light.All)
            if (light is { Dust: > 0, Kind: LightKind.Spot, IsVisible: true })
                AddCone(light);
    }

    private static void Add(Line line, int end)
    {
        Vector3 a = line.Points[end - 1], b = line.Points[end];
        float part = (end - 0.5f) / (line.Points.Count - 1);
        ParticlePass.AddShining(new()
        {
            Position = (a + b) / 2,
            Along = (b - a) / 2,
            Size = float.Lerp(line.StartWidth, line.EndWidth, part) / 2,
            Colour = new(line.Color.Linear, line.Color.A),
            Kind = (int)(line.Style switch { LineStyle.Beam => ParticleKind.Beam, LineStyle.Bolt => ParticleKind.Bolt, _ => ParticleKind.Thread }),
            Seed = line.Object.Number * 0.618f % 1,
            Age = (float)(Time.Now % 100),
            Cover = line.Style == LineStyle.Sight ? MathF.Min(SIGHT_COVER, 1 / line.Color.A) : 0,
        });
    }

    private static void AddCone(Light light)
    {
        float half = light.Range / 4;
        ParticlePass.AddShining(new()
        {
            Position = light.Place + light.Direction * half,
            Along = light.Direction * half,
            Size = half * 2 * MathF.Tan(light.Angle * 0.92f * MathF.PI / 360),
            Colour = new(light.Color.Linear, light.Dust * light.Intensity),
            Kind = (int)(light.Shadows ? ParticleKind.Shaft : ParticleKind.Cone),
            Seed = light.Object.Number * 0.618f % 1,
            Age = (float)(Time.Now % 1000),
        });
    }
}
