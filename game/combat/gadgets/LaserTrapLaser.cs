namespace Drossen;

/// Fires wherever its muzzle points.
public sealed class LaserTrapLaser : MountedLaser
{
    public bool triggerPulled => _laser.triggerPulled;

    public void PullTrigger() => _laser.PullTrigger();
    public void ReleaseTrigger() => _laser.ReleaseTrigger();
}
