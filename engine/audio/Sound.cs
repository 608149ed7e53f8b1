namespace Engine;

/// <summary>Samples that all copies of a clip share. They are rendered once, by whoever needs them first.</summary>
internal sealed class Sound
{
    private static readonly float[] _strays = [1, 0.97f, 1.025f, 0.985f, 1.035f];

    private readonly Func<float[][]>? _render;
    private readonly bool _loops;
    private Sound[] _takes = [];
    private int _asked, _turn, _played;
    private volatile bool _isReady;

    internal readonly int Rate, Channels, Frames;

    /// <summary>What a sample of 1 stands for: quiet sounds keep all their bits.</summary>
    internal float Gain { get; private set; }
    /// <summary>Interleaved, and one frame longer than the sound: what follows its end.</summary>
    internal short[] Samples { get; private set; } = [];
    internal bool IsReady => _isReady;
    internal float Length => Frames / (float)Rate;
    /// <summary>The volume at which it is as loud as its recipe says.</summary>
    internal float UsualVolume { get; init; } = 1;
    /// <summary>It does not ring in the place where one is.</summary>
    internal bool IsDry { get; init; }
    /// <summary>Played again, it is a little lower or higher.</summary>
    internal bool Strays { get; init; }
    /// <summary>The first of its takes.</summary>
    internal Sound First { get; private set; }

    internal Sound(int frames, int rate, int channels, bool loops, Func<float[][]>? render = null)
    {
        (Frames, Rate, Channels, _loops, _render, First) = (Math.Max(1, frames), rate, channels, loops, render, this);
    }

    /// <summary>Sounds that differ a little from this one and take turns with it.</summary>
    internal void SetTakes(Sound[] others)
    {
        _takes = [this, .. others];
        foreach (var other in others)
            other.First = this;
    }

    internal Sound NextTake() => _takes.Length == 0 ? this : _takes[_turn++ % _takes.Length];

    internal float NextTune() => Strays ? _strays[_played++ % _strays.Length] : 1;

    /// <summary>In the background, unless that has begun.</summary>
    internal void Request()
    {
        if (!_isReady && _asked == 0 && _render != null)
            Task.Run(Render);
    }

    internal void Render()
    {
        if (_render != null && Interlocked.Exchange(ref _asked, 1) == 0)
            Fill(_render());
        for (int i = 1; i < _takes.Length; i++)
            _takes[i].Render();
    }

    internal void Fill(float[][] channels)
    {
        float peak = 1e-6f;
        foreach (float[] channel in channels)
            foreach (float x in channel)
                peak = MathF.Max(peak, MathF.Abs(x));
        var samples = new short[(Frames + 1) * Channels];
        for (int c = 0; c < Channels; c++)
        {
            for (int i = 0; i < Frames; i++)
                samples[i * Channels + c] = (short)MathF.Round(channels[c][i] / peak * short.MaxValue);
            if (_loops)
                samples[Frames * Channels + c] = samples[c];
        }
        Gain = peak / short.MaxValue;
        Samples = samples;
        _isReady = true;
    }
}
