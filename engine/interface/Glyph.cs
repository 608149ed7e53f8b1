namespace Engine;

/// <summary>One character of the font: 16 rows of dots, 0 to 255 each, from the top.</summary>
internal sealed class Glyph(byte[] dots)
{
    internal const int Height = 16;

    internal readonly byte[] Dots = dots;
    internal readonly int Width = dots.Length / Height;
    /// <summary>The rows with ink: `Top`, and all before `End`.</summary>
    internal readonly int Top = RowOf(dots, dots.AsSpan().IndexOfAnyExcept((byte)0)), End = RowOf(dots, dots.AsSpan().LastIndexOfAnyExcept((byte)0)) + 1;
    /// <summary>The upper left corner of its dots in the atlas, and the atlas's turn in which they were put there.</summary>
    internal int X, Y, Turn = -1;

    private static int RowOf(byte[] dots, int dot) => Math.Max(0, dot) / (dots.Length / Height);

    /// <summary>Two or four hex digits a row.</summary>
    internal static Glyph Parse(ReadOnlySpan<char> hex)
    {
        var bits = Convert.FromHexString(hex);
        var dots = new byte[bits.Length * 8];
        for (int i = 0; i < dots.Length; i++)
            dots[i] = (byte)((bits[i / 8] >> (7 - i % 8) & 1) * 255);
        return new(dots);
    }

    /// <summary>Thin strokes get a softer dot at their right.</summary>
    internal Glyph Thicken()
    {
        var thick = (byte[])Dots.Clone();
        for (int i = 0; i < thick.Length; i++)
        {
            int x = i % Width;
            if (Dots[i] == 0 && x > 0 && Dots[i - 1] != 0 && (x + 1 == Width || Dots[i + 1] == 0))
                thick[i] = 150;
        }
        return new(thick);
    }

    internal Glyph MoveLeft(int dots)
    {
        var moved = new byte[Dots.Length];
        for (int i = 0; i < moved.Length; i++)
            if (i % Width + dots < Width)
                moved[i] = Dots[i + dots];
        return new(moved);
    }
}
