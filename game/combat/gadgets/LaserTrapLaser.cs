/*
 * Passes the trigger on to the inherited `_laser`, so that `LaserTrap` can start and stop it.
 */
namespace Drossen;

/// <summary>Fires wherever its muzzle points.</summary>
public sealed class LaserTrapLaser : MountedLaser
{
    public bool TriggerPulled => _laser.TriggerPulled;

    public void PullTrigger() => _laser.PullTrigger();
    public void ReleaseTrigger() => _laser.ReleaseTrigger();
}
