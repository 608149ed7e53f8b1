/*
 * Measures loudness as mean power after weighting each frequency roughly as hearing does. Loudest
 * has AddPower filter each channel and add its squares into one shared array, then slides a window
 * over that array and keeps the largest sum. Decibels turns such a power into a level.
 */
namespace Engine;

/// <summary>How loud people find a sound: K-weighted, as broadcasters measure it.</summary>
internal static class Loudness
{
    /// <summary>Mean power of the loudest stretch of this length, all channels together.</summary>
    internal static float Loudest(float[][] channels, int rate, float seconds)
    {
        // A sound shorter than the window is averaged over its own length, not thinned out with
        // silence.
        int length = Math.Min(channels[0].Length, (int)(seconds * rate));
        var power = new float[channels[0].Length];
        foreach (float[] channel in channels)
            AddPower(channel, power, rate);
        double sum = 0, most = 0;
        for (int i = 0; i < power.Length; i++)
        {
            sum += power[i];
            // Once the window is full, the sample that drops out at its back is taken off, so one
            // pass is enough.
            if (i >= length)
                sum -= power[i - length];
            most = Math.Max(most, sum);
        }
        return (float)(most / length / channels.Length);
    }

    /// <summary>
    /// The floor keeps silence from becoming minus infinity: it gives -120.
    /// </summary>
    internal static float Decibels(float power) => 10 * MathF.Log10(MathF.Max(power, 1e-12f));

    /// <summary>Heads raise the treble and hear little bass.</summary>
    private static void AddPower(float[] samples, float[] power, int rate)
    {
        // A shelf that lifts the treble by about 4 dB, then from 38 Hz down a cut. The factors are
        // worked out from the rate, so any sample rate will do.
        double k = Math.Tan(Math.PI * 1681.974450955533 / rate), q = 0.7071752369554196, high = Math.Pow(10, 3.999843853973347 / 20), band = Math.Pow(high, 0.4996667741545416);
        double norm = 1 + k / q + k * k;
        double b0 = (high + band * k / q + k * k) / norm, b1 = 2 * (k * k - high) / norm, b2 = (high - band * k / q + k * k) / norm;
        double a1 = 2 * (k * k - 1) / norm, a2 = (1 - k / q + k * k) / norm;
        k = Math.Tan(Math.PI * 38.13547087602444 / rate);
        q = 0.5003270373238773;
        norm = 1 + k / q + k * k;
        double c1 = 2 * (k * k - 1) / norm, c2 = (1 - k / q + k * k) / norm;
        double s1 = 0, s2 = 0, t1 = 0, t2 = 0;
        for (int i = 0; i < samples.Length; i++)
        {
            double x = samples[i], y = b0 * x + s1;
            s1 = b1 * x - a1 * y + s2;
            s2 = b2 * x - a2 * y;
            double z = y + t1;
            t1 = -2 * y - c1 * z + t2;
            t2 = y - c2 * z;
            power[i] += (float)(z * z);
        }
    }
}
