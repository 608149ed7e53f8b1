namespace Drossen.Workbench;

/// <summary>Pictures side by side, each a part of what the camera sees.</summary>
internal sealed class FilmStrip(int pictures, int across, int width, int height)
{
    private readonly int _rows = (pictures + across - 1) / across;
    private readonly byte[] _pixels = new byte[(pictures + across - 1) / across * height * across * width * 3];
    private int _count;

    /// <summary>The part of the present picture round a place.</summary>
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

    /// <summary>Round the volunteer, every so many frames.</summary>
    internal static void Film(string file, int pictures, int frames)
    {
        var strip = new FilmStrip(pictures, 4, 480, 270);
        for (int i = 0; i < pictures; i++)
        {
            strip.Add(PlayerMain.Instance.Transform.Position);
            for (int n = 0; n < frames; n++)
                Studio.Frame();
        }
        strip.Save(file);
    }

    /// <summary>Whole pictures, each so many seconds after the one before: for scenes that play by themselves.</summary>
    internal static void Reel(string file, int pictures, float seconds)
    {
        var strip = new FilmStrip(pictures, 4, Drawing.Output.Width, Drawing.Output.Height);
        for (int i = 0; i < pictures; i++)
        {
            strip.Add(default);
            Studio.Play(seconds);
        }
        strip.Save(file);
    }
}
