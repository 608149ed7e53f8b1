/*
 * Blends pseudo-random values, hashed from the eight whole-numbered corners round a point, by
 * where the point lies between them.
 */
using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>Smooth noise in space, 0 to 1, the same on every machine.</summary>
internal static class Grain
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    internal static float At(Vector3 p)
    {
        int x = (int)MathF.Floor(p.X), y = (int)MathF.Floor(p.Y), z = (int)MathF.Floor(p.Z);
        var f = p - new Vector3(x, y, z);
        // Flattens the blend towards the sides of the cell, so that no creases show where two
        // cells meet: .25 becomes about .156, .5 stays.
        f = f * f * (new Vector3(3) - 2 * f);
        return Mix(
            Mix(Mix(Hash(x, y, z), Hash(x + 1, y, z), f.X), Mix(Hash(x, y + 1, z), Hash(x + 1, y + 1, z), f.X), f.Y),
            Mix(Mix(Hash(x, y, z + 1), Hash(x + 1, y, z + 1), f.X), Mix(Hash(x, y + 1, z + 1), Hash(x + 1, y + 1, z + 1), f.X), f.Y), f.Z);
    }

    private static float Mix(float a, float b, float t) => a + (b - a) * t;

    private static float Hash(int x, int y, int z)
    {
        uint h = (uint)(x * 374761393 + y * 668265263 + z * 1274126177);
        h = (h ^ (h >> 13)) * 1274126177;
        // The lowest 16 bits, 0 to 65535, become 0 to 1 with both ends included.
        return ((h ^ (h >> 16)) & 0xffff) / 65535f;
    }
}
