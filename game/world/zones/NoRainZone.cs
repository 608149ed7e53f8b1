namespace Drossen;

/// A dry place in the rain.
public sealed class NoRainZone : PlayerZone
{
    protected override void Enter() => EventManager.OnNoRainZoneEnter.Dispatch();
    protected override void Exit() => EventManager.OnNoRainZoneExit.Dispatch();
}
