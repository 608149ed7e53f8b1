namespace Engine;

/// A state-variable filter: one pass gives low, band and high.
internal struct Filter
{
    private float _a, _b;
    internal float Low, Band, High;

    /// What `Run` wants to know of a frequency.
    internal static float Pace(float frequency, float rate) => MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, rate * 0.45f) / rate);

    internal void Run(float x, float pace, float resonance)
    {
        High = (x - (pace + resonance) * _a - _b) / (1 + pace * (pace + resonance));
        Band = pace * High + _a;
        _a = pace * High + Band;
        Low = pace * Band + _b;
        _b = pace * Band + Low;
    }
}
