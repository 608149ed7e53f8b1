namespace Engine;

/// <summary>What a camera saw while time stood still. Without a graphics card it costs as much to draw it anew as in play, and a view lies over it.</summary>
internal sealed class RestingPicture
{
    private const double REST = 1;      // in real seconds; the player may have changed what is drawn, and how

    private readonly Target _picture = new(16, 16, Pixel.Color);
    private Camera? _camera;
    private double _now, _due;

    internal void Show(Camera camera, Target output)
    {
        if (camera != _camera || Time.Now != _now || Time.RealNow >= _due || (_picture.Width, _picture.Height) != (output.Width, output.Height))
        {
            _picture.Resize(output.Width, output.Height);
            Drawing.Draw(camera, _picture);
            (_camera, _now, _due) = (camera, Time.Now, Time.RealNow + REST);
        }
        _picture.CopyTo(output);
    }
}
