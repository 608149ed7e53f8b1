namespace Drossen.Workbench;

/// Pictures side by side, each a part of what the camera sees.
internal sealed class FilmStrip(int pictures, int across, int width, int height)
{
    private readonly int _rows = (pictures + across - 1) / across;
    private readonly byte[] _pixels = new byte[(pictures + across - 1) / across * height * across * width * 3];
    private int _count;

    /// The part of the present picture round a place.
    internal void Add(Vector3 middle)
    {
        var picture = Studio.Picture();
        var output = Drawing.Output;
        var center = Camera.Main?.ToScreen(middle) ?? default;
        int left = Math.Clamp((int)center.X - width / 2, 0, output.Width - width), top = Math.Clamp(output.Height - (int)center.Y - height / 2, 0, output.Height - height);
        int start = (_count / across * height * across + _count % across) * width;
        for (int y = 0; y < height; y++)
            picture.AsSpan(((top + y) * output.Width + left) * 3, (width - 2) * 3).CopyTo(_pixels.AsSpan((start + y * across * width) * 3));
        _count++;
    }

    internal void Save(string file) => Png.Save(file, across * width, _rows * height, _pixels);
}
