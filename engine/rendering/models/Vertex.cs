using System.Runtime.InteropServices;

namespace Engine;

/// <summary>As the shaders read it: 36 bytes. The packed fields hold four bytes each, the first one lowest.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex
{
    public Vector3 Position, Normal;
    /// <summary>Red, green, blue as on a screen (not linear), and how open the place is to light (1 is open).</summary>
    public uint Color;
    /// <summary>Glow, gloss, pattern, wear.</summary>
    public uint Surface;
    /// <summary>Two bones by number, and the weight of the first (255 is all).</summary>
    public uint Bones;

    internal readonly Pattern Pattern => (Pattern)(Surface >> 16 & 255);

    public static uint Pack(float a, float b, float c, float d) => Byte(a) | Byte(b) << 8 | Byte(c) << 16 | Byte(d) << 24;

    private static uint Byte(float f) => (uint)(Math.Clamp(f, 0, 1) * 255 + 0.5f);
}
