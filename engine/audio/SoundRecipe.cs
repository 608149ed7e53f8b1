namespace Engine;

/// <summary>A sound as text: a head with its length and finish, and one line for each layer.</summary>
internal sealed class SoundRecipe
{
    private const float LONGEST = 300;

    internal readonly string Name;
    internal readonly float Length, Beat;
    internal readonly bool Loops, IsStereo;
    internal readonly int Rate;
    /// <summary>How many there are of it, each a little different; they take turns.</summary>
    internal readonly int Takes;
    /// <summary>It never strays from its pitch, as bells and beeps do not.</summary>
    internal readonly bool IsTuned;
    /// <summary>K-weighted decibels of its loudest part, as heard when the game plays it at its usual volume.</summary>
    internal readonly float Loudness, UsualVolume;
    internal readonly float Drive, HighPass, LowPass;
    /// <summary>A room of its own: with it, or dry, it does not ring in the one where it is played.</summary>
    internal readonly float[]? Reverb;
    internal bool IsDry { get; init; }
    internal readonly List<SoundLayer> Layers = [];

    /// <summary>What the head leaves out is that of `like`; its layers come too, higher and shorter by `pitch`.</summary>
    internal SoundRecipe(string name, SoundLine head, Func<string, SoundRecipe?> find)
    {
        Name = name;
        SoundRecipe? like = null;
        float pitch = head.Number("pitch", 1);
        if (head.Text("like") is { } other)
            like = find(other) ?? throw new FormatException($"there is no {other} above it to be like.");
        Beat = 60 / head.Number("bpm", like != null ? 60 / like.Beat : 120);
        Length = head.Has("bars") ? head.Number("bars", 1) * 4 * Beat : head.Number("len", like != null ? like.Length / pitch : 0);
        if (Length <= 0 || Length > LONGEST)
            throw new FormatException($"a sound needs a length: len=SECONDS, at most {LONGEST}.");
        Loops = head.Has("loop") || like?.Loops == true;
        IsStereo = head.Has("stereo") || like?.IsStereo == true;
        Rate = (int)head.Number("rate", like?.Rate ?? Mixer.RATE);
        Takes = (int)head.Number("takes", like?.Takes ?? 1);
        IsTuned = head.Has("tuned") || like?.IsTuned == true;
        Loudness = head.Number("loud", like?.Loudness ?? -16);
        UsualVolume = head.Number("vol", like?.UsualVolume ?? 1);
        Drive = head.Number("dist", like?.Drive ?? 0);
        HighPass = head.Number("hp", like?.HighPass ?? 30);
        LowPass = head.Number("lp", like?.LowPass ?? 0);
        Reverb = head.Numbers("rev", 2, 3) ?? like?.Reverb;
        if (name.StartsWith(SoundBook.PART) && (Rate != Mixer.RATE || IsStereo))
            throw new FormatException("a part is mono and keeps the common rate.");
        head.End();
        if (like != null)
            Layers.AddRange(like.Layers.Select(layer => layer with { Speed = layer.Speed * pitch }));
    }
}
