namespace Drossen;

/// <summary>A dry place in the rain.</summary>
public sealed class NoRainZone : PlayerZone
{
    protected override void Enter() => EventManager.OnNoRainZoneEnter.Dispatch();
    protected override void Exit() => EventManager.OnNoRainZoneExit.Dispatch();
}
