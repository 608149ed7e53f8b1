namespace Engine;

/// <summary>Pixels to draw with, or what a camera draws into. Rows run from the bottom up, four bytes a pixel.</summary>
public sealed class Picture(int width, int height, byte[]? pixels = null)
{
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    /// <summary>None for what a camera draws into.</summary>
    public byte[]? Pixels => pixels;
    /// <summary>Whole pixels, not blended ones, when drawn larger.</summary>
    public bool Sharp { get; set; }

    private Target? _canvas;
    private Texture? _texture;

    /// <summary>What a camera draws into.</summary>
    internal Target Canvas => _canvas ??= new(Width, Height, Pixel.Color, sharp: Sharp);
    internal Texture Texture => _canvas?.Color ?? (_texture ??= new(Width, Height, Pixel.Color, Pixels, Sharp));

    /// <summary>It leaves the graphics card until it is drawn again.</summary>
    internal void Free()
    {
        _canvas?.Free();
        (_canvas?.Color ?? _texture)?.Free();
    }

    /// <summary>Its old content is gone.</summary>
    public void Resize(int width, int height)
    {
        (Width, Height) = (width, height);
        _canvas?.Resize(width, height);
    }
}
