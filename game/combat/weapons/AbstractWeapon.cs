namespace Drossen;

/// <summary>A gun that fires for as long as its trigger is held. Each kind implements `Fire`.</summary>
public abstract class AbstractWeapon : Gun
{
    private bool _shootDelay;
    private double _shootDelayEnd;

    internal bool IsBetweenShots => _shootDelay;

    public override void PullTrigger()
    {
        TriggerPulled = true;
        if (HasRound)
            Shoot();
        else
            SayEmpty();
    }

    public override void ReleaseTrigger() => TriggerPulled = false;

    internal override void LowerWeapon() => ReleaseTrigger();

    /// <summary>Fires one shot, unless the delay after the last one still runs.</summary>
    protected virtual void Shoot()
    {
        if (!StartShootDelay())
            return;
        Kick();
        Spend(RoundsPerShot);
        Fire();
    }

    /// <summary>Creates the projectile and plays the sound.</summary>
    protected virtual void Fire() { }

    /// <summary>
    /// Slow motion doesn't slow the rate of fire. If a shot came late because of the frame rate, the next one comes that much earlier.
    /// Returns false while the delay of the last shot still runs.
    /// </summary>
    protected bool StartShootDelay()
    {
        if (_shootDelay)
            return false;
        double due = Time.Now - _shootDelayEnd < Time.Delta ? _shootDelayEnd : Time.Now;
        _shootDelayEnd = due + Time.Scale / RateOfFire;
        return _shootDelay = true;
    }

    /// <summary>Fires again at the end of each delay while the trigger is held.</summary>
    protected override void OnFrame()
    {
        if (!_shootDelay || Time.Delta == 0 || Time.Now + 1e-5 < _shootDelayEnd)
            return;
        _shootDelay = false;
        if (TriggerPulled && HasRound)
            Shoot();
        else if (TriggerPulled)
            SayEmpty();
    }

    protected override void OnDisable()
    {
        StopAll();
        _shootDelay = false;
    }
}
