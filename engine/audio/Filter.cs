namespace Engine;

/// <summary>A state-variable filter: keeps what is below, around or above a frequency.</summary>
internal struct Filter
{
    internal enum Part { Low, Band, High }

    private float _a, _b;

    /// <summary>The narrower, the more it rings: 1.4 is plain, 0.1 sings. `level` counts for the band alone.</summary>
    internal void Run(Span<float> samples, float frequency, float width, float rate, Part part, float level = 1)
    {
        float pace = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, rate * 0.45f) / rate), both = pace + width, scale = 1 / (1 + pace * both);
        float a = _a, b = _b;
        foreach (ref float x in samples)
        {
            float high = (x - both * a - b) * scale, band = pace * high + a, low = pace * band + b;
            a = pace * high + band;
            b = pace * band + low;
            x = part == Part.Low ? low : part == Part.High ? high : band * level;
        }
        (_a, _b) = (a, b);
    }
}
