namespace Drossen;

/// Sends out a beam or a jet as long as its trigger is held and its clip lasts.
public abstract class StreamWeapon(float startDelay, float consumeAmmoFrequence, string loop, string end) : AbstractWeapon
{
    private const float VIBRATION_DURATION = 0.2f, SHAKE_DURATION = 0.15f;

    private Routine? _soundCo, _consumeAmmoCo;

    protected float StartDelay => startDelay;
    protected abstract bool IsStreaming { get; }

    protected abstract void StartStream();
    protected abstract void StopStream();

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        hideShootingLine = true;
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
    }

    public override void PullTrigger()
    {
        base.PullTrigger();
        if (!HasRound)
            return;
        StartStream();
        _soundCo = Run(Hum());
        if (IsPlayers)
            _consumeAmmoCo = Run(ConsumeAmmo());
    }

    /// The stream does it all.
    protected override void Shoot() { }

    public override void ReleaseTrigger()
    {
        base.ReleaseTrigger();
        if (!IsStreaming)
            return;
        StopStream();
        Stop(_soundCo);
        Stop(_consumeAmmoCo);
        _owner.audioSource.Loop = false;
        SfxManager.Instance.Stop(_owner.audioSource);
        SfxManager.Instance.PlayOneShot(_owner.audioSource, end);
    }

    private IEnumerator<Wait> Hum()
    {
        yield return Wait.Seconds(StartDelay);
        SfxManager.Instance.Play(_owner.audioSource, loop, loop: true);
    }

    private IEnumerator<Wait> ConsumeAmmo()
    {
        yield return Wait.Seconds(StartDelay);
        while (true)
        {
            Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
            EventManager.OnShakeRequest.Dispatch(_data.vibrationForce * 2, SHAKE_DURATION);
            Spend();
            OnConsumed();
            if (!HasRound)
                ReleaseTrigger();
            yield return Wait.Seconds(consumeAmmoFrequence);
        }
    }

    protected virtual void OnConsumed() { }
}
