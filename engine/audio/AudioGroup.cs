namespace Engine;

/// <summary>Sources that are made louder, softer or duller together.</summary>
public sealed class AudioGroup
{
    /// <summary>Above this, in Hz, nothing is cut.</summary>
    public const float OPEN = 20000;

    internal readonly float[] Frames = new float[Mixer.BLOCK * 2];
    internal bool HasSound;
    private float _gain = 1;
    private float _left1, _left2, _right1, _right2;

    internal AudioGroup(string name) => Name = name;

    public string Name { get; }
    public float Volume { get; set; } = 1;

    /// <summary>Cuts what is brighter than this, in Hz.</summary>
    public float LowPass { get; set; } = OPEN;

    /// <summary>Adds its part of a block, and is empty again.</summary>
    internal void AddTo(Span<float> block)
    {
        if (!HasSound && _left1 * _left1 + _right1 * _right1 < 1e-12f)
            return;
        var frames = Frames.AsSpan(0, block.Length);
        if (LowPass < OPEN)
            Dull(frames);
        float gain = _gain, step = (Volume - gain) / (block.Length / 2);
        for (int i = 0; i < block.Length; i += 2)
        {
            gain += step;
            block[i] += frames[i] * gain;
            block[i + 1] += frames[i + 1] * gain;
        }
        _gain = Volume;
        frames.Clear();
        HasSound = false;
    }

    private void Dull(Span<float> frames)
    {
        float k = 1 - MathF.Exp(-MathF.Tau * LowPass / Mixer.RATE);
        for (int i = 0; i < frames.Length; i += 2)
        {
            _left1 += k * (frames[i] - _left1);
            _left2 += k * (_left1 - _left2);
            _right1 += k * (frames[i + 1] - _right1);
            _right2 += k * (_right1 - _right2);
            (frames[i], frames[i + 1]) = (_left2, _right2);
        }
    }
}
