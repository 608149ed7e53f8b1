/*
 * Collects shrunken pictures at intervals while time passes, and saves them in rows of four below
 * the present one. Begin empties the collection, Pass is to be told of the seconds that went by,
 * and Save may come at any point. The output must keep its size from Begin to Save, because the
 * small pictures are laid out by the size at saving.
 */
namespace Drossen.Workbench;

/// <summary>The picture of now, and below it small ones of what led to it.</summary>
internal sealed class Moments
{
    private const int SMALLER = 4, ACROSS = 4, MOST = 12;

    private readonly List<byte[]> _small = [];
    private float _next;

    /// <summary>In seconds.</summary>
    internal float Interval { get; set; } = 0.5f;

    internal void Begin()
    {
        _small.Clear();
        _next = Interval;
    }

    internal void Pass(float seconds)
    {
        if ((_next -= seconds) > 0)
            return;
        // Starts a full interval anew and carries nothing over, so one long step of 2 s takes a
        // single picture, not four.
        _next = Interval;
        if (_small.Count == MOST)
            _small.RemoveAt(0);
        _small.Add(Shrink(Studio.Picture()));
    }

    /// <summary>`now.png` with the small ones, `only.png` without.</summary>
    internal void Save(string folder)
    {
        var (width, height) = (Drawing.Output.Width, Drawing.Output.Height);
        var (across, down) = (width / SMALLER, height / SMALLER);
        byte[] now = Studio.Picture();
        // Rounded up: five small pictures need two rows, and none need no row, which leaves just
        // the present picture.
        int rows = (_small.Count + ACROSS - 1) / ACROSS;
        var sheet = new byte[width * (height + rows * down) * 3];
        now.CopyTo(sheet, 0);
        // Copies line by line and leaves out the last two pixels of each, which stay black as a
        // gap. At a width of 1280, picture 5 starts at x = 320 in the second row and fills 318
        // pixels.
        for (int i = 0; i < _small.Count; i++)
            for (int y = 0; y < down; y++)
                _small[i].AsSpan(y * across * 3, (across - 2) * 3).CopyTo(sheet.AsSpan(((height + i / ACROSS * down + y) * width + i % ACROSS * across) * 3));
        Png.Save(Path.Combine(folder, "now.png"), width, height + rows * down, sheet);
        Png.Save(Path.Combine(folder, "only.png"), width, height, now);
    }

    /// <summary>Each small pixel is the mean of those that it stands for.</summary>
    private static byte[] Shrink(byte[] picture)
    {
        var (width, across, down) = (Drawing.Output.Width, Drawing.Output.Width / SMALLER, Drawing.Output.Height / SMALLER);
        var sums = new int[across * down * 3];
        // Stops at whole blocks of four, so a remainder at the right or bottom edge is dropped: of
        // 1282 columns 1280 count.
        for (int y = 0; y < down * SMALLER; y++)
            for (int x = 0; x < across * SMALLER; x++)
                for (int c = 0; c < 3; c++)
                    sums[(y / SMALLER * across + x / SMALLER) * 3 + c] += picture[(y * width + x) * 3 + c];
        return Array.ConvertAll(sums, sum => (byte)(sum / (SMALLER * SMALLER)));
    }
}
