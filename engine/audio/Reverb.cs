namespace Engine;

/// <summary>How a place answers: how long it rings, how loud, how bright, and how far apart its walls are (1 is a hall). Without seconds it is silent.</summary>
public readonly record struct Echo(float Seconds, float Share, float Brightness = 5000, float Size = 1);

/// <summary>Eight delays that feed each other: a room, by how long it rings and how dull it is.</summary>
internal sealed class Reverb
{
    private static readonly int[] _lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2903];      // frames at 48 kHz

    private readonly float[][] _lines = new float[8][];
    private readonly int[] _at = new int[8];
    private readonly float[] _back = new float[8], _dull = new float[8], _heard = new float[8];
    private readonly float _pace, _wet;
    /// <summary>Frames until nothing is left of it.</summary>
    private readonly int _end;
    private int _rest;

    internal Reverb(Echo echo, float rate)
    {
        _wet = echo.Share;
        _pace = 1 - MathF.Exp(-MathF.Tau * echo.Brightness / rate);
        _end = (int)(1.5f * echo.Seconds * rate);
        for (int i = 0; i < 8; i++)
        {
            _lines[i] = new float[(int)(_lengths[i] * echo.Size * rate / Mixer.RATE)];
            _back[i] = MathF.Pow(10, -3 * _lines[i].Length / rate / echo.Seconds);
        }
    }

    /// <summary>Adds the room; without a right side in mono.</summary>
    internal void Run(Span<float> left, Span<float> right)
    {
        for (int i = 0; i < left.Length; i++)
        {
            var (outLeft, outRight) = Next(right.IsEmpty ? left[i] : 0.7f * (left[i] + right[i]));
            left[i] += outLeft;
            if (!right.IsEmpty)
                right[i] += outRight;
        }
    }

    /// <summary>Adds only what comes back of a sound, both interleaved. It costs nothing once it has died away.</summary>
    internal void Answer(ReadOnlySpan<float> sound, bool isSilent, Span<float> block)
    {
        _rest = isSilent ? Math.Max(0, _rest - block.Length / 2) : _end;
        if (_rest <= 0)
            return;
        for (int i = 0; i < block.Length; i += 2)
        {
            var (left, right) = Next(isSilent ? 0 : 0.7f * (sound[i] + sound[i + 1]));
            block[i] += left;
            block[i + 1] += right;
        }
    }

    internal void Silence()
    {
        Array.ForEach(_lines, Array.Clear);
        Array.Clear(_dull);
        _rest = 0;
    }

    private (float Left, float Right) Next(float x)
    {
        float sum = 0, left = 0, right = 0;
        for (int j = 0; j < 8; j++)
        {
            float echo = _lines[j][_at[j]];
            _dull[j] += _pace * (echo - _dull[j]);
            _heard[j] = _dull[j] * _back[j];
            sum += _heard[j];
            left += (j & 1) == 0 ? echo : -echo;
            right += (j & 2) == 0 ? echo : -echo;
        }
        sum *= 0.25f;
        for (int j = 0; j < 8; j++)
        {
            _lines[j][_at[j]] = x + _heard[j] - sum;
            if (++_at[j] == _lines[j].Length)
                _at[j] = 0;
        }
        return (_wet * left, _wet * right);
    }
}
