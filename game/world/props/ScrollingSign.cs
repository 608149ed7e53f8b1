namespace Drossen;

/// <summary>Its picture runs along it.</summary>
public sealed class ScrollingSign : Component
{
    /// <summary>Share of the picture in a sixtieth of a second.</summary>
    internal float _scrollSpeed = 0.005f;
    internal Renderer _meshRenderer = null!;

    protected override void OnFrame()
    {
        if (_meshRenderer.IsVisible)
            _meshRenderer.TextureWindow = _meshRenderer.TextureWindow with { Z = (_meshRenderer.TextureWindow.Z + _scrollSpeed * Time.Delta * 60) % 1 };
    }
}
