/*
 * Tilts its object after GameData.GroundHeel with a lag, and turns it by the clock up to 30
 * degrees either way.
 */
namespace Drossen;

/// <summary>Hangs, and sways as the ground heels.</summary>
public sealed class Pendulum : Component
{
    private const float LEAN = 3.5f, SLOWNESS = 1.2f;

    private Vector2 _lean;

    protected override void OnFrame()
    {
        // Without the Min, a frame longer than 1.2 seconds would overshoot the target.
        _lean = Vector2.Lerp(_lean, GameData.GroundHeel * LEAN, Math.Min(1, Time.Delta / SLOWNESS));
        Transform.LocalAngles = new(_lean.X, (float)Math.Sin(Time.Now * 0.3) * 30, _lean.Y);
    }
}
