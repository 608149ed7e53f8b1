/*
 * Computes a square texture once, with a different noise in each of a pixel's four bytes. `Pixels`
 * marks the scratches first, then fills the rows in parallel from `Clouds`, which blends hashed
 * corner values. Lattice and scratches both wrap at the edges, so the texture repeats without a
 * seam.
 */
namespace Engine;

/// <summary>The one texture that all surface patterns are made of: broad clouds, scratches, fine grain, soft clouds. It repeats.</summary>
internal static class Noise
{
    private const int SIZE = 256;

    internal static readonly Texture Texture = new(SIZE, SIZE, Pixel.Color, Pixels(), repeat: true, small: true);

    private static byte[] Pixels()
    {
        var pixels = new byte[SIZE * SIZE * 4];
        var scratches = Scratches();
        // Rows can run at once: each writes only its own bytes, and the scratches are merely read.
        Parallel.For(0, SIZE, y =>
        {
            for (int x = 0; x < SIZE; x++)
            {
                int i = x + y * SIZE;
                float u = x / (float)SIZE, v = y / (float)SIZE;
                pixels[i * 4] = Byte(Clouds(u, v, 6, 4, 1));
                // Half the grain plus 0.6 can reach 1.1, which `Byte` caps at 1.
                pixels[i * 4 + 1] = Byte(Clouds(u, v, 3, 16, 40) * 0.5f + (scratches[i] ? 0.6f : 0));
                pixels[i * 4 + 2] = Byte(Clouds(u, v, 2, 64, 9));
                pixels[i * 4 + 3] = Byte(Clouds(u, v, 5, 5, 77));
            }
        });
        return pixels;
    }

    private static byte Byte(float f) => (byte)(Math.Min(1, f) * 255);

    /// <summary>Layers of value noise, each finer and weaker than the one before.</summary>
    private static float Clouds(float x, float y, int layers, int period, int seed)
    {
        float sum = 0, weight = 0.5f;
        for (int layer = 0; layer < layers; layer++, weight /= 2, period *= 2)
        {
            float u = x * period, v = y * period;
            int i = (int)u, j = (int)v;
            float fu = Smooth(u - i), fv = Smooth(v - j);
            float low = float.Lerp(Random(i, j, period, seed + layer), Random(i + 1, j, period, seed + layer), fu);
            float high = float.Lerp(Random(i, j + 1, period, seed + layer), Random(i + 1, j + 1, period, seed + layer), fu);
            sum += weight * float.Lerp(low, high, fv);
        }
        // Layers average out near the middle, so contrast is stretched about 0.5: 0.7 becomes
        // 0.81.
        return Math.Clamp((sum - 0.5f) * 1.55f + 0.5f, 0, 1);
    }

    private static float Smooth(float f) => f * f * (3 - 2 * f);

    private static float Random(int i, int j, int period, int seed)
    {
        // The remainder makes the last cell share corners with the first: at period 4, corner 4
        // reads corner 0.
        uint h = (uint)(i % period * 73856093 ^ j % period * 19349663 ^ seed * 83492791);
        h = (h ^ h >> 13) * 0x5bd1e995;
        return ((h ^ h >> 15) & 65535) / 65535f;
    }

    private static bool[] Scratches()
    {
        // A fixed seed gives the same scratches in every run.
        var random = new Random(3);
        var marked = new bool[SIZE * SIZE];
        for (int i = 0; i < 260; i++)
        {
            double x = random.Next(SIZE), y = random.Next(SIZE), heading = random.NextDouble() * Math.Tau;
            for (int step = random.Next(8, 60); step > 0; step--)
            {
                x += Math.Cos(heading);
                y += Math.Sin(heading);
                // Turns at most 0.05 radians a step, so a scratch bends only gently.
                heading += (random.NextDouble() - 0.5) * 0.1;
                // The mask wraps because SIZE is a power of two, below zero too: -1 becomes 255.
                marked[((int)x & SIZE - 1) + ((int)y & SIZE - 1) * SIZE] = true;
            }
        }
        return marked;
    }
}
