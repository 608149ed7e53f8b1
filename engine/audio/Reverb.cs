namespace Engine;

/// Eight delays that feed each other: a room, by how long it rings and how dull it is.
internal sealed class Reverb
{
    private static readonly int[] _lengths = [1433, 1601, 1867, 2053, 2251, 2399, 2617, 2903];      // frames at 48 kHz

    private readonly float[][] _lines = new float[8][];
    private readonly int[] _at = new int[8];
    private readonly float[] _back = new float[8], _dull = new float[8];
    private readonly float _pace, _wet;

    internal Reverb(float seconds, float wet, float brightness, float rate)
    {
        _wet = wet;
        _pace = 1 - MathF.Exp(-MathF.Tau * brightness / rate);
        for (int i = 0; i < 8; i++)
        {
            _lines[i] = new float[(int)(_lengths[i] * rate / Mixer.RATE)];
            _back[i] = MathF.Pow(10, -3 * _lines[i].Length / rate / seconds);
        }
    }

    /// Adds the room; without a right side in mono.
    internal void Run(Span<float> left, Span<float> right)
    {
        Span<float> heard = stackalloc float[8];
        for (int i = 0; i < left.Length; i++)
        {
            float sum = 0, outLeft = 0, outRight = 0, x = right.IsEmpty ? left[i] : 0.7f * (left[i] + right[i]);
            for (int j = 0; j < 8; j++)
            {
                float echo = _lines[j][_at[j]];
                _dull[j] += _pace * (echo - _dull[j]);
                heard[j] = _dull[j] * _back[j];
                sum += heard[j];
                outLeft += (j & 1) == 0 ? echo : -echo;
                outRight += (j & 2) == 0 ? echo : -echo;
            }
            sum *= 0.25f;
            for (int j = 0; j < 8; j++)
            {
                _lines[j][_at[j]] = x + heard[j] - sum;
                if (++_at[j] == _lines[j].Length)
                    _at[j] = 0;
            }
            left[i] += _wet * outLeft;
            if (!right.IsEmpty)
                right[i] += _wet * outRight;
        }
    }
}
