namespace Drossen;

/// Fires for a while and rests for a shorter one, as long as it stands.
public abstract class PulsingRoomLaser : RoomLaser
{
    private const float PULL_TRIGGER_DURATION = 4, PAUSE_DURATION = 2;

    protected override IEnumerator<Wait> DelayedPullTrigger(float delay)
    {
        while (true)
        {
            Run(base.DelayedPullTrigger(delay));
            yield return Wait.Seconds(delay + PULL_TRIGGER_DURATION);
            _laser.ReleaseTrigger();
            Run(ChangeLightIntensity(0));
            delay = PAUSE_DURATION;
        }
    }
}
