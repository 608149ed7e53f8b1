namespace Drossen;

/// Its picture runs along it.
public sealed class ScrollingSign : Component
{
    /// Share of the picture in a sixtieth of a second.
    internal float _scrollSpeed = 0.005f;
    internal Renderer _meshRenderer = null!;

    protected override void OnFrame()
    {
        if (_meshRenderer.IsVisible)
            _meshRenderer.TextureWindow = _meshRenderer.TextureWindow with { Z = (_meshRenderer.TextureWindow.Z + _scrollSpeed * Time.Delta * 60) % 1 };
    }
}
