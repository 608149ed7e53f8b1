namespace Engine;

/// <summary>A random value between two: `(0.25f, 0.5f)`, or always the same: `3`.</summary>
public readonly record struct Spread(float Low, float High)
{
    public static implicit operator Spread(float value) => new(value, value);
    public static implicit operator Spread((float Low, float High) range) => new(range.Low, range.High);

    public static Spread operator *(Spread spread, float factor) => new(spread.Low * factor, spread.High * factor);
}
