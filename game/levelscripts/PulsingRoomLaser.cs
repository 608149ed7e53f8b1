/*
 * Replaces the single shot of RoomLaser by an endless cycle of warning, beam and rest, and reports
 * the line of fire as dangerous from the warning on.
 */
namespace Drossen;

/// <summary>Fires for a while and rests for a shorter one, as long as it stands.</summary>
public abstract class PulsingRoomLaser : RoomLaser, IHazard
{
    private const float PULL_TRIGGER_DURATION = 4, PAUSE_DURATION = 2, WARNING = 0.6f;

    private bool _isComing;

    protected override IEnumerator<Wait> DelayedPullTrigger(float delay)
    {
        while (true)
        {
            // The warning is part of the delay: with a delay of 1 the charging sound comes after
            // 0.4 seconds and the beam after 1.
            yield return Wait.Seconds(delay - WARNING);
            _isComing = true;
            SfxManager.Instance.PlayOneShot(_audioSource, "Weapons/laser-charging");
            Run(base.DelayedPullTrigger(WARNING));
            yield return Wait.Seconds(WARNING + PULL_TRIGGER_DURATION);
            _isComing = false;
            _laser.ReleaseTrigger();
            Run(ChangeLightIntensity(0));
            delay = PAUSE_DURATION;
        }
    }

    public bool Threatens(Vector3 place) => _isComing && IsInLine(place);
}
