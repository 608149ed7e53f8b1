/*
 * Passes the player's coming and going on as global events, without state.
 */
namespace Drossen;

/// <summary>It rains in here.</summary>
public sealed class RainZone : PlayerZone
{
    protected override void Enter() => EventManager.OnRainZoneEnter.Dispatch();
    protected override void Exit() => EventManager.OnRainZoneExit.Dispatch();
}
