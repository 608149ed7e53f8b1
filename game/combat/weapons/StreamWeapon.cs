/*
 * Runs a continuous weapon between two calls: `Shoot` starts the stream, its sound and, for the
 * player, the use of ammo, and `ReleaseTrigger` ends them. The ammo routine calls `ReleaseTrigger`
 * itself when no round is left, so both ways out share one cleanup.
 */
namespace Drossen;

/// <summary>Sends out a beam or a jet as long as its trigger is held and its clip lasts.</summary>
public abstract class StreamWeapon(float startDelay, float consumeAmmoInterval, string loop, string? end = null) : AbstractWeapon
{
    protected const float VIBRATION_DURATION = 0.2f, SHAKE_DURATION = 0.15f;

    internal bool _mute;
    private Routine? _soundRoutine, _consumeAmmoRoutine;
    private bool _isStreaming;

    protected float StartDelay => startDelay;
    protected virtual float Volume => 1;

    protected abstract void StartStream();
    protected abstract void StopStream();

    public override void Init(IShooter owner, int ammo, bool isPlayerPrimaryWeapon)
    {
        HideShootingLine = true;
        base.Init(owner, ammo, isPlayerPrimaryWeapon);
    }

    protected override void Shoot()
    {
        _isStreaming = true;
        StartStream();
        if (!_mute)
            _soundRoutine = Run(Hum());
        if (IsPlayers)
            _consumeAmmoRoutine = Run(ConsumeAmmo());
    }

    public override void ReleaseTrigger()
    {
        base.ReleaseTrigger();
        // The trigger can be let go when nothing streams, for instance after the clip ran out;
        // without this check the end sound would play again.
        if (!_isStreaming)
            return;
        _isStreaming = false;
        StopStream();
        Stop(_soundRoutine);
        Stop(_consumeAmmoRoutine);
        if (!_mute)
            Silence();
    }

    protected virtual void Silence()
    {
        _owner.AudioSource.Loop = false;
        SfxManager.Instance.Stop(_owner.AudioSource);
        if (end != null)
            SfxManager.Instance.PlayOneShot(_owner.AudioSource, end, Volume);
    }

    private IEnumerator<Wait> Hum()
    {
        if (startDelay > 0)
            yield return Wait.Seconds(startDelay);
        // Letting go during the start delay stops this routine before the loop has begun.
        SfxManager.Instance.Play(_owner.AudioSource, loop, loop: true, volume: Volume);
    }

    private IEnumerator<Wait> ConsumeAmmo()
    {
        // The wait comes first, so a trigger let go within the start delay costs no ammo.
        yield return Wait.Seconds(startDelay);
        while (true)
        {
            Consume();
            // This also stops the routine itself, which is the way out of the endless loop.
            if (!HasRound)
                ReleaseTrigger();
            yield return Wait.Seconds(consumeAmmoInterval);
        }
    }

    protected virtual void Consume()
    {
        Controls.Vibrate(0, _data.vibrationForce, VIBRATION_DURATION);
        EventManager.OnShakeRequest.Dispatch(_data.vibrationForce * 2, SHAKE_DURATION);
        Spend();
    }
}
