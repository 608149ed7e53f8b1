namespace Engine;

/// Keeps the sum below 1: it looks 2 ms ahead, is turned down by the time a peak comes, and lets go slowly.
internal sealed class Limiter
{
    private const int AHEAD = 96;
    private const float CEILING = 0.97f, RELEASE = 1f / 5760;

    private readonly float[] _waiting = new float[AHEAD * 2];
    private int _at, _held;
    private float _gain = 1, _wanted = 1, _fall, _volume = 1;

    internal void Run(Span<float> block, float volume)
    {
        float step = (volume - _volume) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            _volume += step;
            float left = block[i] * _volume, right = block[i + 1] * _volume;
            Watch(MathF.Max(MathF.Abs(left), MathF.Abs(right)));
            block[i] = _waiting[_at] * _gain;
            block[i + 1] = _waiting[_at + 1] * _gain;
            (_waiting[_at], _waiting[_at + 1]) = (left, right);
            _at = (_at + 2) % _waiting.Length;
        }
        _volume = volume;
    }

    private void Watch(float peak)
    {
        float wanted = peak > CEILING ? CEILING / peak : 1;
        if (wanted <= _wanted)
        {
            (_wanted, _held) = (wanted, AHEAD);
            _fall = MathF.Max(_fall, (_gain - wanted) / AHEAD);
        }
        else if (--_held < 0)
            (_wanted, _fall) = (wanted, 0);
        if (_gain > _wanted)
            _gain = MathF.Max(_wanted, _gain - _fall);
        else
            _gain += (_wanted - _gain) * RELEASE;
    }
}
