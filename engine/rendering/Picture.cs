namespace Engine;

/// Pixels to draw with, or what a camera draws into. Rows run from the bottom up, four bytes a pixel.
public sealed class Picture(int width, int height, byte[]? pixels = null)
{
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    /// None for what a camera draws into.
    public byte[]? Pixels => pixels;
    /// Whole pixels, not blended ones, when drawn larger.
    public bool Sharp { get; set; }

    private Target? _canvas;
    private Texture? _texture;

    /// What a camera draws into.
    internal Target Canvas => _canvas ??= new(Width, Height, Pixel.Color, sharp: Sharp);
    internal Texture Texture => _canvas?.Color ?? (_texture ??= new(Width, Height, Pixel.Color, Pixels, Sharp));

    /// It leaves the graphics card until it is drawn again.
    internal void Free()
    {
        _canvas?.Free();
        (_canvas?.Color ?? _texture)?.Free();
    }

    /// Its old content is gone.
    public void Resize(int width, int height)
    {
        (Width, Height) = (width, height);
        _canvas?.Resize(width, height);
    }
}
