namespace Engine;

/// <summary>A soft curve through points, in the space that they are in.</summary>
public sealed class Spline
{
    private const int STEPS = 12;

    private readonly Vector3[] _points;
    /// <summary>Of the way up to each step.</summary>
    private readonly float[] _lengths;

    /// <param name="way">Right, up and ahead for each point.</param>
    public Spline(IEnumerable<float> way)
    {
        _points = [.. way.Chunk(3).Select(point => new Vector3(point[0], point[1], point[2]))];
        _lengths = new float[(_points.Length - 1) * STEPS + 1];
        for (int i = 1; i < _lengths.Length; i++)
            _lengths[i] = _lengths[i - 1] + Vector3.Distance(Step(i - 1), Step(i));
    }

    public float Length => _lengths[^1];
    /// <summary>How many stretches there are between its points.</summary>
    public int Count => _points.Length - 1;

    /// <param name="share">Of its length, 0 to 1.</param>
    public Vector3 At(float share)
    {
        float way = Math.Clamp(share, 0, 1) * Length;
        int i = 1;
        while (i < _lengths.Length - 1 && _lengths[i] < way)
            i++;
        float step = _lengths[i] - _lengths[i - 1];
        return Vector3.Lerp(Step(i - 1), Step(i), step > 0 ? (way - _lengths[i - 1]) / step : 0);
    }

    /// <param name="at">1.5 is halfway from the second point to the third.</param>
    public Vector3 Along(float at)
    {
        int i = Math.Min((int)at, _points.Length - 2);
        float t = at - i;
        Vector3 a = _points[Math.Max(i - 1, 0)], b = _points[i], c = _points[i + 1], d = _points[Math.Min(i + 2, _points.Length - 1)];
        return 0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    private Vector3 Step(int step) => Along(step / (float)STEPS);
}
