namespace Engine;

/// Pixels to draw with, or what a camera draws into. Rows run from the bottom up, four bytes a pixel.
public sealed class Picture(int width, int height, byte[]? pixels = null)
{
    public string Name { get; set; } = "";
    public int Width { get; private set; } = width;
    public int Height { get; private set; } = height;
    /// None for what a camera draws into.
    public byte[]? Pixels { get; private set; } = pixels;
    /// Whole pixels, not blended ones, when drawn larger.
    public bool Sharp { get; set; }

    internal Texture? Texture;
    internal Target? Target;
    internal bool IsStale = true;

    /// Its old content is gone.
    public void Resize(int width, int height, byte[]? pixels = null)
    {
        (Width, Height, Pixels, IsStale) = (width, height, pixels, true);
    }
}
