/*
 * Scrolls a wall's texture by lowering W of its texture window each frame while visible; the
 * remainder by 1 keeps the offset small.
 */
namespace Drossen;

/// <summary>A wall whose texture moves slowly downward.</summary>
public sealed class Wall : Component
{
    private const float OFFSET_SPEED = 0.01f;

    internal Renderer _meshRenderer = null!;

    protected override void OnFrame()
    {
        if (_meshRenderer.IsVisible)
            _meshRenderer.TextureWindow = _meshRenderer.TextureWindow with { W = (_meshRenderer.TextureWindow.W - OFFSET_SPEED * Time.Delta * 60) % 1 };
    }
}
