namespace Engine;

/// <summary>The parts of the screen on which a canvas shows anything. Without a graphics card it costs much to lay the empty rest over the picture too.</summary>
internal sealed class InkedArea
{
    private const int ACROSS = 32, UP = 18;
    /// <summary>How far from it ink is still seen to glow, as a share of the screen's height.</summary>
    private const float GLOW = 0.09f;

    /// <summary>A bit for each column.</summary>
    private readonly uint[] _rows = new uint[UP];

    /// <summary>In pixels from the lower left corner; they don't overlap.</summary>
    internal List<(int X, int Y, int Width, int Height)> Parts { get; } = [];

    /// <param name="corners">Four for each square.</param>
    internal void Find(ReadOnlySpan<Ink> corners, int width, int height)
    {
        Array.Clear(_rows);
        for (int i = 0; i < corners.Length; i += 4)
            Mark(corners.Slice(i, 4), width, height);
        Parts.Clear();
        for (int y = 0; y < UP; y++)
            while (_rows[y] != 0)
                Take(y, width, height);
    }

    private void Mark(ReadOnlySpan<Ink> square, int width, int height)
    {
        Vector2 low = square[0].At, high = low;
        uint ink = 0;
        foreach (var corner in square)
            (low, high, ink) = (Vector2.Min(low, corner.At), Vector2.Max(high, corner.At), ink | corner.Color);
        if (ink == 0 || high.X < 0 || high.Y < 0 || low.X > width || low.Y > height)
            return;
        float glow = height * GLOW;
        int left = Tile(low.X - glow, width, ACROSS), right = Tile(high.X + glow, width, ACROSS), top = Tile(high.Y + glow, height, UP);
        uint columns = uint.MaxValue >> ACROSS - 1 - (right - left) << left;
        for (int y = Tile(low.Y - glow, height, UP); y <= top; y++)
            _rows[y] |= columns;
    }

    private static int Tile(float at, int size, int tiles) => (int)Math.Clamp(at / size * tiles, 0, tiles - 1);

    /// <summary>The first columns that are left of this row, and as many rows above as have them all.</summary>
    private void Take(int y, int width, int height)
    {
        int left = BitOperations.TrailingZeroCount(_rows[y]), count = BitOperations.TrailingZeroCount(~(_rows[y] >> left)), top = y;
        uint columns = uint.MaxValue >> ACROSS - count << left;
        for (; top < UP && (_rows[top] & columns) == columns; top++)
            _rows[top] &= ~columns;
        int x = left * width / ACROSS, low = y * height / UP;
        Parts.Add((x, low, (left + count) * width / ACROSS - x, top * height / UP - low));
    }
}
