namespace Engine;

internal enum Tone { Sine, Saw, Pulse, Noise, Pink, Brown, Crackle, Voice, Ring, Used }

/// <summary>One line of a recipe: a tone, what bends it, and when it is heard.</summary>
internal sealed record SoundLayer
{
    private static readonly float[] _plate = [1, 1.71f, 2.57f, 2.96f, 3.93f, 5.19f, 6.61f, 8.42f];
    private static readonly Dictionary<string, Tone> _tones = Enum.GetValues<Tone>().Where(tone => tone != Tone.Used).ToDictionary(tone => tone.ToString().ToLowerInvariant());

    internal readonly Tone Tone;
    /// <summary>The name of another sound, where the line begins with one in place of a tone.</summary>
    internal string Used { get; init; } = "";

    /// <summary>Seconds, and how often: every Interval, moved by up to Jitter of it, each hit Fade times as loud as the one before.</summary>
    internal readonly float At, Interval, Jitter, Fade = 1;
    internal readonly int Count = 1;
    /// <summary>One sign a sixteenth: "." rests, "x" plays, "o" plays softly, 0 to 9 and a to z play that many semitones higher.</summary>
    internal readonly string Steps = "";
    internal readonly float[]? Notes;
    internal readonly Spread Pitch, Amp, Pan;

    /// <summary>Sounds all through a loop, without a beginning.</summary>
    internal readonly bool IsBed;
    internal readonly float Duration, Wide, Pump;
    internal readonly Curve Volume, Frequency;
    internal readonly Curve? Modulation, BandPass, LowPass, HighPass, Comb;
    internal readonly float Ratio, Duty, Density, Width, CombBack, Drive, Crush, Breath, Rasp, RingTime;
    internal readonly float[] Modes;
    internal readonly float VibratoRate, VibratoDepth, WanderRate, WanderDepth, TremoloRate, TremoloDepth;
    internal readonly float[][] Formants;

    /// <summary>Of the recipe that it was taken from, as played here.</summary>
    internal float Speed { get; init; } = 1;

    internal SoundLayer(SoundLine line)
    {
        if (!_tones.TryGetValue(line.Word, out Tone))
            (Tone, Used) = (Tone.Used, line.Word);
        At = line.Number("at", 0);
        if (line.Numbers("rep", 2, 4) is { } rep)
            (Count, Interval, Jitter, Fade) = ((int)rep[0], rep[1], rep.ElementAtOrDefault(2), rep.Length > 3 ? rep[3] : 1);
        Steps = line.Text("steps")?.Replace("_", "") ?? "";
        if (Steps.Any(sign => sign is not '.' && !char.IsAsciiDigit(sign) && !char.IsAsciiLetterLower(sign)))
            throw new FormatException("steps are made of . x o 0 to 9 and a to z.");
        Notes = line.Numbers("notes", 1, 16);
        (Pitch, Amp, Pan) = (line.Spread("pitch", 1), line.Spread("amp", 1), line.Spread("pan", 0));

        IsBed = line.Has("bed");
        Duration = line.Number("dur", 0);
        Wide = line.Number("wide", 0);
        Pump = line.Number("pump", 0);
        Volume = line.Numbers("hit", 2, 2) is [var attack, var decay] ? new([0, attack, attack + decay], [0, 1, 0.001f]) : line.Curve("env") ?? new("1");
        Frequency = line.Curve("f") ?? new("440");
        (Modulation, Ratio) = (line.Curve("fm"), line.Number("ratio", 1.41f));
        (BandPass, LowPass, HighPass) = (line.Curve("bp"), line.Curve("lp"), line.Curve("hp"));
        Width = 1 / line.Number("q", 0.8f);
        (Comb, CombBack) = (line.Curve("comb"), line.Number("back", 0.7f));
        (Drive, Crush) = (line.Number("dist", 0), line.Number("crush", 0));
        (Duty, Density) = (line.Number("duty", 0.5f), line.Number("dens", 40));
        (Breath, Rasp) = (line.Number("breath", 0.12f), line.Number("rasp", 0));
        (Modes, RingTime) = (line.Numbers("modes", 1, 16) ?? _plate, line.Number("ring", 0.4f));
        (VibratoRate, VibratoDepth) = Two(line, "vib");
        (WanderRate, WanderDepth) = Two(line, "jit");
        (TremoloRate, TremoloDepth) = Two(line, "trem");
        Formants = line.Text("form")?.Split('>').Select(set => Array.ConvertAll(set.Split(','), Curve.Number)).ToArray() ?? [];
        if (Formants.Any(set => set.Length != Formants[0].Length))
            throw new FormatException("each set of formants needs as many as the first.");
        line.End();
    }

    private static (float, float) Two(SoundLine line, string key) => line.Numbers(key, 2, 2) is [var a, var b] ? (a, b) : (0, 0);

    /// <summary>Seconds of one hit in a sound that is this long.</summary>
    internal float HitLength(float whole)
    {
        float rest = whole - At / Speed;
        float own = Duration > 0 ? Duration : Volume.EndsInSilence ? Volume.LastTime : Tone == Tone.Ring ? 1.3f * RingTime : 0;
        return own > 0 ? own / Speed : rest;
    }

    /// <summary>Without noise of any kind its loop can close in phase.</summary>
    internal bool IsSteady => Tone is Tone.Sine or Tone.Saw or Tone.Pulse && WanderDepth == 0 && Frequency.IsConstant;
}
