/*
 * Paints sounds as tiles, four to a row, into one array of bytes that Save writes as a PNG. The
 * constructor fixes the size by the number of sounds, so Draw needs an index below that number.
 * Draw goes through its tile column by column: DrawWave paints the span of the samples there,
 * DrawStrength each pixel of the spectrum.
 */
namespace Drossen.Workbench;

/// <summary>Draws sounds, since nobody hears them here: the wave above, below it the spectrum from 40 Hz to 20 kHz, one line for 100, 1,000 and 10,000 Hz.</summary>
internal sealed class SoundPicture
{
    private const int WIDTH = 420, WAVE = 60, SPECTRUM = 180, GAP = 6, ACROSS = 4, WINDOW = 2048;
    private const float LOWEST = 40, HIGHEST = 20000, FLOOR = -84;

    private readonly int _width, _height;
    private readonly byte[] _pixels;

    internal SoundPicture(int count)
    {
        // Five sounds give 4 * 426 = 1704 across and, rounded up to two rows, 2 * 246 = 492 down.
        _width = Math.Min(count, ACROSS) * (WIDTH + GAP);
        _height = (count + ACROSS - 1) / ACROSS * (WAVE + SPECTRUM + GAP);
        _pixels = new byte[_width * _height * 3];
    }

    internal void Draw(int index, float[] samples, int rate)
    {
        int left = index % ACROSS * (WIDTH + GAP), top = index / ACROSS * (WAVE + SPECTRUM + GAP);
        for (int x = 0; x < WIDTH; x++)
        {
            // Reckoned in long, since the product can outgrow an int with long sounds. Each column
            // gets at least one sample, even when there are fewer samples than columns.
            int from = (int)((long)x * samples.Length / WIDTH), to = Math.Max(from + 1, (int)((x + 1L) * samples.Length / WIDTH));
            DrawWave(left + x, top, samples.AsSpan(from, Math.Min(to, samples.Length) - from));
            float[] strengths = Spectrum.Of(samples, (from + to) / 2, WINDOW);
            for (int y = 0; y < SPECTRUM; y++)
                DrawStrength(left + x, top + WAVE + y, FrequencyAt(y), FrequencyAt(y + 1), strengths, rate);
        }
    }

    internal void Save(string file) => Png.Save(file, _width, _height, _pixels);

    private void DrawWave(int x, int top, ReadOnlySpan<float> samples)
    {
        // Both start at 0, so the bar always reaches the middle line.
        float low = 0, high = 0;
        foreach (float sample in samples)
            (low, high) = (MathF.Min(low, sample), MathF.Max(high, sample));
        for (int y = 0; y < WAVE; y++)
        {
            // From 1 in the top row to -1 in the bottom one. The rows nearest to 0 lie at 0.017
            // either way, so the margin of 0.02 keeps a line even for silence.
            float level = 1 - 2f * y / (WAVE - 1);
            Set(x, top + y, level <= high + 0.02f && level >= low - 0.02f ? new(120, 220, 235) : new(14, 18, 20));
        }
    }

    /// <summary>
    /// Equal steps are equal ratios, as in hearing: row 0 is 20000 Hz, row 90 about 894 and row 180
    /// is 40.
    /// </summary>
    private static float FrequencyAt(int y) => HIGHEST * MathF.Pow(LOWEST / HIGHEST, y / (float)SPECTRUM);

    private void DrawStrength(int x, int y, float high, float low, float[] strengths, int rate)
    {
        float most = 0;
        // Low down a row is narrower than one entry, and neighbours show the same one. Above half
        // the rate the range is empty and the row stays dark.
        int from = (int)(low * WINDOW / rate), to = Math.Min(strengths.Length - 1, (int)(high * WINDOW / rate));
        for (int i = from; i <= to; i++)
            most = MathF.Max(most, strengths[i]);
        // Level 1 gives heat 1, -42 dB gives 0.5, and -84 dB or less gives 0.
        float heat = Math.Clamp(1 - 20 * MathF.Log10(most + 1e-9f) / FLOOR, 0, 1);
        // Only every eighth column, which makes a dotted line. One bound is open, so a mark falls
        // into a single row.
        bool isMark = x % 8 == 0 && new[] { 100f, 1000f, 10000f }.Any(mark => mark < high && mark >= low);
        Set(x, y, isMark ? new(90, 90, 90) : new(255 * MathF.Min(1, 2.2f * heat * heat), 255 * heat * heat * heat, 255 * MathF.Min(0.6f, heat) * (1 - heat) * 1.6f));
    }

    private void Set(int x, int y, Vector3 color)
    {
        int at = (y * _width + x) * 3;
        (_pixels[at], _pixels[at + 1], _pixels[at + 2]) = ((byte)color.X, (byte)color.Y, (byte)color.Z);
    }
}
