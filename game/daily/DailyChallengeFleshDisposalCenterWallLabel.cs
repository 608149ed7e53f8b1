namespace Drossen;

/// <summary>Shows a quarter of a picture that several labels share.</summary>
public sealed class DailyChallengeFleshDisposalCenterWallLabel : Component
{
    internal Renderer _meshRenderer = null!;
    internal int _ind;

    protected override void OnStart()
    {
        var offset = GetOffset();
        _meshRenderer.TextureWindow = new(0.5f, 0.5f, offset.X, offset.Y);
    }

    public Vector2 GetOffset() => _ind switch { 1 => new(0.5f, 0.5f), 2 => new(0.5f, 0), 3 => default, _ => new(0, 0.5f) };
}
