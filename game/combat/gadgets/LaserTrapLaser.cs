namespace Drossen;

/// Fires wherever its muzzle points.
public sealed class LaserTrapLaser : MountedLaser
{
    public bool TriggerPulled => _laser.TriggerPulled;

    public void PullTrigger() => _laser.PullTrigger();
    public void ReleaseTrigger() => _laser.ReleaseTrigger();
}
