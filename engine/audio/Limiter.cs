namespace Engine;

/// Keeps the sum below 1: it looks 2 ms ahead, turns down before a peak comes, and lets go slowly.
internal sealed class Limiter
{
    private const int AHEAD = 96;
    private const float CEILING = 0.97f, ATTACK = 0.06f, RELEASE = 1f / 5760;

    private readonly float[] _waiting = new float[AHEAD * 2];
    private int _at, _held;
    private float _gain = 1, _wanted = 1, _volume = 1;

    internal void Run(Span<float> block, float volume)
    {
        float step = (volume - _volume) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            _volume += step;
            float left = block[i] * _volume, right = block[i + 1] * _volume;
            float peak = MathF.Max(MathF.Abs(left), MathF.Abs(right)), wanted = peak > CEILING ? CEILING / peak : 1;
            if (wanted <= _wanted)
                (_wanted, _held) = (wanted, AHEAD);
            else if (--_held < 0)
                _wanted = wanted;
            _gain += (_wanted - _gain) * (_wanted < _gain ? ATTACK : RELEASE);
            block[i] = Math.Clamp(_waiting[_at] * _gain, -1, 1);
            block[i + 1] = Math.Clamp(_waiting[_at + 1] * _gain, -1, 1);
            (_waiting[_at], _waiting[_at + 1]) = (left, right);
            _at = (_at + 2) % _waiting.Length;
        }
        _volume = volume;
    }
}
