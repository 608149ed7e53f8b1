namespace Drossen;

/// <summary>Three rounds for each pull, also when the finger is quicker.</summary>
public sealed class MD5A2 : AbstractWeapon
{
    private const int BURST_AMOUNT = 3;
    private const float SINGLE_BURST_DELAY = 0.1f;

    protected override void Shoot()
    {
        if (StartShootDelay())
            Run(Burst(_infiniteAmmo ? BURST_AMOUNT : Math.Min(AmmoInClip, BURST_AMOUNT)));
    }

    private IEnumerator<Wait> Burst(int rounds)
    {
        for (; rounds > 0 && HasRound && !Reloading; rounds--)        // in slow motion bursts overlap
        {
            Kick();
            Spend();
            FireBullet(_maxShootingRandomness);
            SfxManager.Instance.PlayOneShot(_owner.AudioSource, "Weapons/md5a2-shoot", ignoreMinTimePassed: true);
            yield return Wait.Seconds(SINGLE_BURST_DELAY);
        }
    }
}
