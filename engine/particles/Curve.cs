namespace Engine;

/// <summary>Values over a particle's life, at even distances or at places of their own; worked out once.</summary>
internal sealed class Curve<T>
{
    private const int STEPS = 32;
    private readonly T[] _values = new T[STEPS + 1];

    internal Curve(IReadOnlyList<(float At, T Value)> points, Func<T, T, float, T> mix)
    {
        for (int i = 0; i <= STEPS; i++)
        {
            float at = i / (float)STEPS;
            int next = 0;
            while (next < points.Count - 1 && points[next].At < at)
                next++;
            var (a, b) = (points[Math.Max(next - 1, 0)], points[next]);
            _values[i] = b.At > a.At ? mix(a.Value, b.Value, Math.Clamp((at - a.At) / (b.At - a.At), 0, 1)) : b.Value;
        }
    }

    /// <summary>At this part of the life, 0 to 1.</summary>
    internal T this[float life] => _values[(int)(Math.Clamp(life, 0, 1) * STEPS + 0.5f)];
}
