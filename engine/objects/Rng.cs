namespace Engine;

/// <summary>The one random generator of the game; a seed repeats it on every machine.</summary>
public static class Rng
{
    private static ulong _state;

    static Rng() => Seed(Environment.TickCount);

    public static void Seed(int seed) => _state = Mix((uint)seed ^ 0xA0761D6478BD642FUL);

    private static uint Next() => (uint)(Mix(_state += 0x9E3779B97F4A7C15UL) >> 32);

    private static ulong Mix(ulong z)
    {
        z = (z ^ (z >> 30)) * 0xBF58476D1CE4E5B9UL;
        z = (z ^ (z >> 27)) * 0x94D049BB133111EBUL;
        return z ^ (z >> 31);
    }

    /// <summary>0 to 1, both included.</summary>
    public static float Value => (Next() >> 8) / 16777215f;

    /// <summary>Both ends included, in either order.</summary>
    public static float Range(float from, float to) => from + (to - from) * Value;

    /// <summary>Without `to`; counts down where it is the lower one; `from` where both are equal.</summary>
    public static int Range(int from, int to)
    {
        if (from == to)
            return from;
        long span = Math.Abs((long)to - from);
        int steps = (int)((ulong)Next() * (ulong)span >> 32);
        return to > from ? from + steps : from - steps;
    }

    public static bool Chance(float probability) => Value < probability;

    public static T Pick<T>(IReadOnlyList<T> list) => list[Range(0, list.Count)];

    /// <summary>A point in the unit circle.</summary>
    public static Vector2 InCircle
    {
        get
        {
            float angle = Value * MathF.Tau, radius = MathF.Sqrt(Value);
            return new(MathF.Cos(angle) * radius, MathF.Sin(angle) * radius);
        }
    }

    public static Vector3 OnSphere
    {
        get
        {
            float y = Range(-1f, 1f), angle = Value * MathF.Tau, r = MathF.Sqrt(MathF.Max(0, 1 - y * y));
            return new(MathF.Cos(angle) * r, y, MathF.Sin(angle) * r);
        }
    }

    public static Vector3 InSphere => OnSphere * MathF.Cbrt(Value);
}
