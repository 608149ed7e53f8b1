namespace Engine;

/// Samples that all copies of a clip share; none until they are rendered.
internal sealed class Sound(float length, int rate = Mixer.RATE, int channels = 1)
{
    internal readonly int Rate = rate, Channels = channels;
    internal readonly int Frames = Math.Max(1, (int)MathF.Round(length * rate));
    /// What a sample of 1 stands for: quiet sounds keep all their bits.
    internal float Gain { get; private set; }
    /// Interleaved, and one frame longer than the sound: what follows the end.
    internal short[]? Samples { get; private set; }

    internal float Length => Frames / (float)Rate;
    internal bool IsReady => Volatile.Read(ref _isReady);
    private bool _isReady;

    internal void Fill(ReadOnlySpan<float> samples, bool loops)
    {
        float peak = 1e-6f;
        foreach (float x in samples)
            peak = MathF.Max(peak, MathF.Abs(x));
        var stored = new short[(Frames + 1) * Channels];
        int count = Math.Min(samples.Length, Frames * Channels);
        for (int i = 0; i < count; i++)
            stored[i] = (short)MathF.Round(samples[i] / peak * short.MaxValue);
        if (loops)
            Array.Copy(stored, 0, stored, Frames * Channels, Channels);
        Gain = peak / short.MaxValue;
        Samples = stored;
        Volatile.Write(ref _isReady, true);
    }
}
