/*
 * Finds the strengths of the frequencies around one moment by a fast Fourier transform. Of cuts
 * out a window, fades its edges and turns the result into magnitudes; Transform works in place on
 * the two arrays between. The size must be a power of two, because Transform halves and doubles
 * its way through it.
 */
namespace Drossen.Workbench;

/// <summary>How strong each pitch is, moment by moment.</summary>
internal static class Spectrum
{
    /// <summary>Magnitudes of one window, from 0 Hz to half the rate; a sine of level 1 gives 1.</summary>
    internal static float[] Of(ReadOnlySpan<float> samples, int middle, int size)
    {
        var real = new double[size];
        var imaginary = new double[size];
        for (int i = 0; i < size; i++)
        {
            // What lies outside the samples stays 0, so the window may hang over either end.
            int at = middle - size / 2 + i;
            if (at >= 0 && at < samples.Length)
                real[i] = samples[at] * (0.5 - 0.5 * Math.Cos(Math.Tau * i / size));
        }
        Transform(real, imaginary);
        // For real samples the upper half only mirrors the lower. A sine of level 1 yields size /
        // 4 after the fading, hence the factor 4 / size.
        var found = new float[size / 2];
        for (int i = 0; i < found.Length; i++)
            found[i] = (float)(Math.Sqrt(real[i] * real[i] + imaginary[i] * imaginary[i]) * 4 / size);
        return found;
    }

    private static void Transform(double[] real, double[] imaginary)
    {
        int size = real.Length;
        // Puts the entries in the order of their reversed bits: of 8, 1 (001) changes with 4
        // (100), and 3 with 6. Without i < j each pair would be swapped back.
        for (int i = 1, j = 0; i < size; i++)
        {
            int bit = size >> 1;
            for (; (j & bit) != 0; bit >>= 1)
                j ^= bit;
            j ^= bit;
            if (i < j)
                (real[i], real[j]) = (real[j], real[i]);
        }
        // Joins neighbouring transforms to ones of length 2, 4, 8 and on to the full size; this
        // needs the order made above.
        for (int length = 2; length <= size; length <<= 1)
            for (int k = 0; k < length / 2; k++)
            {
                var (sin, cos) = Math.SinCos(-Math.Tau * k / length);
                for (int i = k; i < size; i += length)
                {
                    int j = i + length / 2;
                    double r = real[j] * cos - imaginary[j] * sin, m = real[j] * sin + imaginary[j] * cos;
                    (real[j], imaginary[j]) = (real[i] - r, imaginary[i] - m);
                    (real[i], imaginary[i]) = (real[i] + r, imaginary[i] + m);
                }
            }
    }
}
