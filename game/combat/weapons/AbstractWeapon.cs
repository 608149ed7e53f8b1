namespace Drossen;

/// A gun that fires as long as its trigger is held. Each kind says what leaves the barrel.
public abstract class AbstractWeapon : Gun
{
    private bool _shootDelay;
    private double _shootDelayEnd;

    internal bool IsBetweenShots => _shootDelay;

    public override void PullTrigger()
    {
        triggerPulled = true;
        if (HasRound)
            Shoot();
        else
            SayEmpty();
    }

    public override void ReleaseTrigger() => triggerPulled = false;

    internal override void LowerWeapon() => ReleaseTrigger();

    /// One shot, unless the last one was a moment ago.
    protected virtual void Shoot()
    {
        if (!StartShootDelay())
            return;
        Kick();
        Spend(RoundsPerShot);
        Fire();
    }

    /// What leaves the barrel, and its sound.
    protected virtual void Fire() { }

    /// In game time, and so that the rate holds in real time also in slow motion. What a shot came too late, the next comes earlier.
    /// False while the last one runs: no shot now.
    protected bool StartShootDelay()
    {
        if (_shootDelay)
            return false;
        double due = Time.Now - _shootDelayEnd < Time.Delta ? _shootDelayEnd : Time.Now;
        _shootDelayEnd = due + Time.Scale / rateOfFire;
        return _shootDelay = true;
    }

    /// While the trigger is held, the end of one delay is the next shot.
    protected override void OnFrame()
    {
        if (!_shootDelay || Time.Delta == 0 || Time.Now + 1e-5 < _shootDelayEnd)
            return;
        _shootDelay = false;
        if (triggerPulled && HasRound)
            Shoot();
        else if (triggerPulled)
            SayEmpty();
    }

    protected override void OnDisable()
    {
        StopAll();
        _shootDelay = false;
    }
}
