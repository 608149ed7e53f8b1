/*
 * Bends the blade away from the player, more the nearer he is, while its renderer is visible.
 */
namespace Drossen;

/// <summary>Gives way to the player.</summary>
public sealed class GrassBlade : Component
{
    private const float REACH = 6, FORCE = 0.2f;

    internal Renderer _renderer = null!;

    protected override void OnFrame()
    {
        if (!_renderer.IsVisible || PlayerMain.Current is not { } player)
            return;
        var away = Transform.Position - player.Transform.Position;
        // Zero from 6 units on; at 2 units it is 0.2 * (6 - 2) = 0.8.
        float force = FORCE * (REACH - Math.Min(away.Length(), REACH));
        // Out of reach, a zero bend is still written once to straighten the blade; after that the
        // frame ends here.
        if (force == 0 && _renderer.Bend == default)
            return;
        var side = Transform.DirectionToLocal(Misc.Normalize(away with { Y = 0 })) * force;
        _renderer.Bend = new(side.X, side.Z);
    }
}
