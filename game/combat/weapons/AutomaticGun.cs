namespace Drossen;

/// <summary>A gun that plays one looped sound while it fires, and then the echo of the last shot.</summary>
public abstract class AutomaticGun(string loop, string? end = null) : AbstractWeapon
{
    internal bool _mute;

    public override void PullTrigger()
    {
        base.PullTrigger();
        if (TriggerPulled && HasRound && !_mute)
            SfxManager.Instance.Play(_owner.AudioSource, loop, loop: true);
    }

    protected override void Fire() => FireBullet(_maxShootingRandomness);

    protected override void Shoot()
    {
        base.Shoot();
        if (!HasRound)
            ReleaseTrigger();
    }

    public override void ReleaseTrigger()
    {
        if (!TriggerPulled)
            return;
        base.ReleaseTrigger();
        if (_mute)
            return;
        _owner.AudioSource.Loop = false;
        if (end == null)
            return;         // the loop ends by itself with its current pass
        SfxManager.Instance.Stop(_owner.AudioSource);
        if (EndsWithEcho)
            SfxManager.Instance.PlayOneShot(_owner.AudioSource, end);
    }

    protected virtual bool EndsWithEcho => HasRound && !Reloading;
}
