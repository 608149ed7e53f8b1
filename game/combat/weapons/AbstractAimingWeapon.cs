namespace Drossen;

/// <summary>A rifle with a bolt: time slows down while it is aimed, letting go fires one round, and then the bolt is worked.</summary>
public abstract class AbstractAimingWeapon(string shotSound, string boltSound) : Gun
{
    private const float START_BOLT_ACTION_DELAY = 0.5f, STOP_CONCENTRATING_DELAY = 2, CONCENTRATION = 0.1f;

    private bool _aiming, _boltActionInProgress;

    internal static float SecondsPerShot(float boltTime) => START_BOLT_ACTION_DELAY + boltTime;

    /// <summary>For these weapons the catalog's rate of fire is the time that the bolt takes, in seconds.</summary>
    public override float RateOfFire => 1;
    public override bool Aiming => _aiming;
    public override bool BoltActionInProgress => _boltActionInProgress;

    private static bool IsTimeTaken => PlayerMain.Instance.IsAbilityInExecution("UltraSpeed");

    public override void PullTrigger() { }
    public override void ReleaseTrigger() { }

    public override void Aim()
    {
        if (_boltActionInProgress)
            return;
        _aiming = true;
        if (!IsTimeTaken)
            TimeManager.Instance.ChangeTimeScale(CONCENTRATION, STOP_CONCENTRATING_DELAY);
    }

    internal override void LowerWeapon()
    {
        bool slowsTime = _aiming && !IsTimeTaken && Time.Scale > 0;     // 0: a view has just been opened and holds the game
        _aiming = false;
        if (slowsTime)
            TimeManager.Instance.ChangeTimeScale(1);
    }

    public override void TargetConfirm()
    {
        LowerWeapon();
        if (HasRound)
            Shoot();
        else
            SayEmpty();
    }

    private void Shoot()
    {
        Kick();
        Spend();
        Fire();
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, shotSound);
        Run(WorkBolt());
    }

    protected virtual void Fire() => FireBullet(_maxShootingRandomness, BlowKind.Precision);

    private IEnumerator<Wait> WorkBolt()
    {
        _boltActionInProgress = true;
        yield return Wait.Seconds(START_BOLT_ACTION_DELAY);
        SfxManager.Instance.PlayOneShot(_owner.AudioSource, boltSound);
        yield return Wait.Seconds(_data.rateOfFire);
        _boltActionInProgress = false;
    }
}
