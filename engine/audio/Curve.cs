/*
 * Parses a short text into points of time and value, and reads off the value at any moment. The
 * constructor refuses text without times, with times that don't grow or with bad numbers, so At
 * can divide by the gap between two points without checking it.
 */
using System.Globalization;

namespace Engine;

/// <summary>A value that moves with time: "400"; "400>80", which slides over the whole sound; "0:400,0.1:900,0.8:200", points in seconds. Between two values above 0 it moves in equal ratios.</summary>
internal sealed class Curve
{
    private readonly float[] _times, _values;
    private readonly bool _slides;

    /// <summary>
    /// Takes the arrays as they are: they must be equally long, not empty, and the times must grow.
    /// </summary>
    internal Curve(float[] times, float[] values) => (_times, _values) = (times, values);

    internal Curve(string text)
    {
        _slides = text.Contains('>');
        string[] points = text.Split(_slides ? '>' : ',');
        _times = new float[points.Length];
        _values = new float[points.Length];
        for (int i = 0; i < points.Length; i++)
        {
            int colon = points[i].IndexOf(':');
            if (!_slides && colon < 0 && points.Length > 1)
                throw new FormatException($"\"{points[i]}\" has no time: write time:value.");
            // In a slide the times are shares of the duration: "400>200>80" gets 0, 0.5 and 1. A
            // single value gets time 0.
            _times[i] = colon >= 0 ? Number(points[i][..colon]) : _slides ? i / (points.Length - 1f) : 0;
            _values[i] = Number(points[i][(colon + 1)..]);
            if (i > 0 && _times[i] <= _times[i - 1])
                throw new FormatException($"the times of \"{text}\" don't grow.");
        }
    }

    internal static float Number(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out float value) ? value : throw new FormatException($"\"{text}\" is no number.");

    internal bool IsConstant => _values.Length == 1;
    internal float First => _values[0];
    /// <summary>
    /// A slide has no times in seconds, so it gives 0.
    /// </summary>
    internal float LastTime => _slides ? 0 : _times[^1];
    internal bool EndsInSilence => !_slides && _values.Length > 1 && _values[^1] <= 0.0011f;

    internal float At(float seconds, float duration)
    {
        if (_values.Length == 1)
            return _values[0];
        float x = _slides ? seconds / duration : seconds;
        if (x <= _times[0])
            return _values[0];
        for (int i = 1; i < _times.Length; i++)
            if (x < _times[i])
            {
                float part = (x - _times[i - 1]) / (_times[i] - _times[i - 1]), a = _values[i - 1], b = _values[i];
                // Halfway from 400 to 100 this gives 400 * 0.25^0.5 = 200, where a straight line
                // would give 250.
                return a > 0 && b > 0 ? a * MathF.Pow(b / a, part) : a + (b - a) * part;
            }
        return _values[^1];
    }
}
