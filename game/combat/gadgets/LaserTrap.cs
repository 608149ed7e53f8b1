/*
 * Counts down with beeps and a flashing indicator, then fires two lasers whose ammunition is used
 * up by time and not by shots. One routine, started in `OnEnable`, does all this in order. When
 * the count reaches zero, the inherited `SpendAmmo` calls `Dismiss`, which stops the lasers and
 * pools the trap. `_activated` tells `OnFrame` when to turn them.
 */
namespace Drossen;

/// <summary>Three beeps, and then two lasers that go round until they are spent.</summary>
public sealed class LaserTrap : DeployedGadget
{
    private const int COUNTDOWN_STEPS = 3;
    private const float COUNTDOWN_STEP_DURATION = 1, ROTATION_SPEED = 80, CONSUME_AMMO_INTERVAL = 0.1f;

    internal Transform _rotatingObject = null!;
    /// <summary>Shows during the countdown where the lasers will strike first.</summary>
    internal SceneObject _directionIndicator = null!;
    internal LaserTrapLaser _laser0 = null!, _laser1 = null!;
    private bool _activated;

    /// <summary>
    /// 3 steps of 1 second: the arming bar runs for 3 seconds, just as long as `CountDown` waits
    /// before it fires.
    /// </summary>
    protected override float Delay => COUNTDOWN_STEPS * COUNTDOWN_STEP_DURATION;

    protected override void OnCreate() => _directionIndicator.Active = false;

    protected override void OnEnable()
    {
        base.OnEnable();
        Run(CountDown());
    }

    private IEnumerator<Wait> CountDown()
    {
        for (int i = 0; i < COUNTDOWN_STEPS; i++)
        {
            SfxManager.Instance.PlayOneShot(_audioSource, "Misc/mounted-turret-countdown-beep");
            _directionIndicator.Active = true;
            yield return Wait.Seconds(COUNTDOWN_STEP_DURATION / 2);
            _directionIndicator.Active = false;
            yield return Wait.Seconds(COUNTDOWN_STEP_DURATION / 2);
        }
        _laser0.PullTrigger();
        _laser1.PullTrigger();
        _activated = true;
        // Uses ten units a second, so an `_ammo` of 50 would last about 5 seconds. The loop has no
        // exit of its own: `StopAll` in `OnDisable` ends it.
        while (true)
        {
            yield return Wait.Seconds(CONSUME_AMMO_INTERVAL);
            SpendAmmo();
        }
    }

    protected override void OnFrame()
    {
        // 80 degrees per second make a full turn in 4.5 seconds.
        if (_activated)
            _rotatingObject.Yaw += ROTATION_SPEED * Time.Delta;
    }

    protected override void Dismiss()
    {
        base.Dismiss();
        _laser0.ReleaseTrigger();
        _laser1.ReleaseTrigger();
        // Left set, it would make the trap turn during its next countdown, when the indicator has
        // to show a fixed direction.
        _activated = false;
        GadgetsPool.Instance.AddToPool(Object);
    }
}
