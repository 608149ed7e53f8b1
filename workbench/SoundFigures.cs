/*
 * Measures one rendered sound and judges it. The constructor works out all figures from the
 * channels, scaled by the recipe's usual volume; Fault then holds them against fixed limits, and
 * ToString prints them in the columns of HEAD. Loudness, peak and crest take in all channels,
 * while balance, beginning and joint go by the first alone.
 */
namespace Drossen.Workbench;

/// <summary>What can be said of a sound without hearing it, at the volume it is played at.</summary>
internal sealed class SoundFigures
{
    /// <summary>
    /// The widths must agree with those in ToString.
    /// </summary>
    internal const string HEAD = "name                                          seconds  loud  peak crest   low%  mid% high%";

    private const float SILENCE = -50, LATEST = 0.03f;

    private readonly SoundRecipe _recipe;
    /// <summary>
    /// The beginning is in seconds; the jump is a ratio, and 0 for sounds that don't loop.
    /// </summary>
    private readonly float _begins, _jump;
    internal readonly float Loud, Peak, Crest, Low, Middle, High;

    internal SoundFigures(SoundRecipe recipe, float[][] channels)
    {
        _recipe = recipe;
        float power = 0, volume = recipe.UsualVolume;
        // Must run to its end before the crest and the beginning are reckoned, since both need the
        // final peak.
        foreach (float x in channels.SelectMany(channel => channel))
        {
            Peak = MathF.Max(Peak, MathF.Abs(x) * volume);
            power += x * x * volume * volume;
        }
        // The volume goes in squared, as the loudness is taken from a power and not from an
        // amplitude.
        Loud = Loudness.Decibels(Loudness.Loudest(channels, recipe.Rate, 0.2f) * volume * volume);
        // Peak against the root of the mean square, in decibels: about 3 for a sine, 0 for a
        // square wave. The tiny addend keeps silence from dividing by zero.
        Crest = 20 * MathF.Log10(Peak / MathF.Sqrt(power / channels.Length / channels[0].Length + 1e-12f));
        (Low, Middle, High) = Balance(channels[0], recipe.Rate);
        // The first sample above a fiftieth of the peak; at a rate of 44100, sample 1323 gives
        // 0.03 s. Where none is found the index is -1, and the time just below 0 never counts as
        // late.
        _begins = Array.FindIndex(channels[0], x => MathF.Abs(x) * volume > Peak * 0.02f) / (float)recipe.Rate;
        _jump = recipe.Loops ? JumpAtJoint(channels[0]) : 0;
    }

    internal float Seconds => _recipe.Length;

    /// <summary>"Sfx/Weapons", or "Sfx" for those that stand in no folder.</summary>
    internal string Family => string.Join('/', _recipe.Name.Split('/').Skip(1).SkipLast(1).Take(2));

    /// <summary>
    /// The first that applies is the only one told. A late beginning matters only for sounds under
    /// a second that don't loop.
    /// </summary>
    internal string? Fault =>
        Peak > 0.99f ? "is clipped" :
        Loud < SILENCE ? "can't be heard" :
        !_recipe.Loops && _recipe.Length < 1 && _begins > LATEST ? "begins late" :
        _jump > 3 ? "clicks where its loop closes" : null;

    /// <summary>The step from the end to the start, against the largest ones around it; a hit at the very start makes a fair one.</summary>
    private static float JumpAtJoint(float[] samples)
    {
        const int AROUND = 2000;
        // Not zero, so that silence at both ends doesn't divide by zero. A step of 0.4 at the
        // joint where the largest other is 0.1 gives 4, which is above the limit of 3.
        float most = 1e-5f;
        for (int i = 1; i < Math.Min(AROUND, samples.Length); i++)
            most = MathF.Max(most, MathF.Max(MathF.Abs(samples[i] - samples[i - 1]), MathF.Abs(samples[^i] - samples[^(i + 1)])));
        return MathF.Abs(samples[0] - samples[^1]) / most;
    }

    /// <summary>Shares of the energy below 200 Hz, up to 2 kHz, and above.</summary>
    private static (float, float, float) Balance(float[] samples, int rate)
    {
        const int WINDOW = 4096;
        double low = 0, middle = 0, high = 0;
        // Windows overlap by half. Running half a window past the end covers the tail, and gives
        // even a sound of 100 samples one window.
        for (int at = WINDOW / 2; at < samples.Length + WINDOW / 2; at += WINDOW / 2)
        {
            float[] strengths = Spectrum.Of(samples, at, WINDOW);
            // Starts at 1 to leave out 0 Hz, a constant offset that nobody hears.
            for (int i = 1; i < strengths.Length; i++)
            {
                double frequency = (double)i * rate / WINDOW, energy = strengths[i] * strengths[i];
                if (frequency < 200)
                    low += energy;
                else if (frequency < 2000)
                    middle += energy;
                else
                    high += energy;
            }
        }
        double all = low + middle + high + 1e-12;
        return ((float)(100 * low / all), (float)(100 * middle / all), (float)(100 * high / all));
    }

    public override string ToString() =>
        $"{_recipe.Name.Replace("Audio/", ""),-45} {_recipe.Length,7:0.00} {Loud,5:0.0} {Peak,5:0.00} {Crest,5:0.0}  {Low,5:0} {Middle,5:0} {High,5:0}";
}
