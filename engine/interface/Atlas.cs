namespace Engine;

/// <summary>The characters in use, side by side: their dots in the left half, their glow in the right one.</summary>
internal static class Atlas
{
    internal const int Width = 1024, Height = 1024;
    /// <summary>How far the glow reaches round a character.</summary>
    internal const int Reach = 4;
    /// <summary>Always full, without glow: for plain colours.</summary>
    internal static readonly Vector2 Plain = new(2, 2);

    private static readonly float[] _fall = [0.02f, 0.06f, 0.12f, 0.18f, 0.24f, 0.18f, 0.12f, 0.06f, 0.02f];
    private static int _x, _y;

    /// <summary>Rows from the top: twice as wide as `Width`.</summary>
    internal static readonly byte[] Dots = new byte[Width * 2 * Height];
    /// <summary>Grows when it was full and began anew: what was drawn before in this frame is void.</summary>
    internal static int Turn { get; private set; }
    internal static bool IsStale { get; set; }

    static Atlas() => Begin();

    internal static void Begin()
    {
        Turn++;
        Array.Clear(Dots);
        for (int i = 0; i < 16; i++)
            Dots[i / 4 * Width * 2 + i % 4] = 255;
        (_x, _y) = (8, 0);
    }

    internal static void Place(Glyph glyph)
    {
        const int Row = Glyph.Height + 2 * Reach;
        int width = glyph.Width + 2 * Reach;
        if (_x + width > Width)
            (_x, _y) = (0, _y + Row);
        if (_y + Row > Height)
            Begin();
        (glyph.X, glyph.Y, glyph.Turn) = (_x + Reach, _y + Reach, Turn);
        _x += width;
        for (int y = 0; y < Glyph.Height; y++)
            glyph.Dots.AsSpan(y * glyph.Width, glyph.Width).CopyTo(Dots.AsSpan((glyph.Y + y) * Width * 2 + glyph.X));
        Blur(glyph, width, Row);
        IsStale = true;
    }

    /// <summary>Across, then down.</summary>
    private static void Blur(Glyph glyph, int width, int height)
    {
        Span<float> across = stackalloc float[width * Glyph.Height];
        for (int i = 0; i < across.Length; i++)
            for (int k = -Reach; k <= Reach; k++)
                if (i % width - Reach + k is var x && x >= 0 && x < glyph.Width)
                    across[i] += glyph.Dots[i / width * glyph.Width + x] * _fall[k + Reach];
        int corner = (glyph.Y - Reach) * Width * 2 + glyph.X - Reach + Width;
        for (int i = 0; i < width * height; i++)
        {
            float sum = 0;
            for (int k = -Reach; k <= Reach; k++)
                if (i / width - Reach + k is var y && y >= 0 && y < Glyph.Height)
                    sum += across[y * width + i % width] * _fall[k + Reach];
            Dots[corner + i / width * Width * 2 + i % width] = (byte)MathF.Min(255, sum);
        }
    }
}
