namespace Engine;

/// <summary>
/// Keeps the sum below 1, with room for the peaks between the samples: it looks 2 ms ahead, is turned down by the time a peak comes, and lets go slowly.
/// What stays loud for seconds it turns down by half of what is too much, as ears do: a long fight tires nobody, and silence after it is heard.
/// </summary>
internal sealed class Limiter
{
    private const int AHEAD = 96;
    private const float CEILING = 0.78f, RELEASE = 1f / 5760;
    private const float LOUD = 0.019f, HABIT = 3 * Mixer.RATE;

    private readonly float[] _waiting = new float[AHEAD * 2];
    private int _at, _held;
    private float _gain = 1, _wanted = 1, _fall, _volume = 1, _power;

    internal void Run(Span<float> block, float volume)
    {
        volume *= Ease(block);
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

    private float Ease(ReadOnlySpan<float> block)
    {
        float power = 0;
        foreach (float x in block)
            power += x * x;
        _power += (power - _power * block.Length / 2) / HABIT;
        return MathF.Pow(LOUD / MathF.Max(LOUD, _power), 0.25f);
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
