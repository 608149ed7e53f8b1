namespace Engine;

/// <summary>Channels from 0 to 1 as they are shown; tints may exceed 1.</summary>
public readonly record struct Color(float R, float G, float B, float A = 1)
{
    public static readonly Color White = new(1, 1, 1), Black = new(0, 0, 0), Clear = new(0, 0, 0, 0);

    public static Color Bytes(int r, int g, int b, int a = 255) => new(r / 255f, g / 255f, b / 255f, a / 255f);

    /// <summary>"#59E8FF", with or without two digits for alpha.</summary>
    public static Color Parse(string hex)
    {
        uint n = Convert.ToUInt32(hex.TrimStart('#').PadRight(8, 'F'), 16);
        return Bytes((int)(n >> 24), (int)(n >> 16 & 255), (int)(n >> 8 & 255), (int)(n & 255));
    }

    public static Color Lerp(Color a, Color b, float t) => new(a.R + (b.R - a.R) * t, a.G + (b.G - a.G) * t, a.B + (b.B - a.B) * t, a.A + (b.A - a.A) * t);

    public static Color operator *(Color c, float f) => c with { R = c.R * f, G = c.G * f, B = c.B * f };

    /// <summary>As lamps and surfaces add up, not as it is shown.</summary>
    internal Vector3 Linear => new(MathF.Pow(MathF.Max(R, 0), 2.2f), MathF.Pow(MathF.Max(G, 0), 2.2f), MathF.Pow(MathF.Max(B, 0), 2.2f));

    /// <summary>Red in the lowest byte.</summary>
    internal uint ToBytes() => Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

    private static uint Byte(float channel) => (uint)MathF.Round(Math.Clamp(channel, 0, 1) * 255);

    public static implicit operator Vector4(Color c) => new(c.R, c.G, c.B, c.A);
}
