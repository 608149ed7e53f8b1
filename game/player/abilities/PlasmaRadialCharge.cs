/*
 * Fires six rings of bolts around the player from one routine, which spreads them over the
 * duration and then ends the ability itself through Expire.
 */
namespace Drossen;

/// <summary>Rings of plasma bolts, each turned a little against the last.</summary>
public sealed class PlasmaRadialCharge() : AbstractAbility(DURATION, COOLDOWN_TIME)
{
    private const int TOT_PLASMA_BULLETS_PER_SHOT = 16, TOT_SHOTS = 6, DAMAGE_PER_SHOT = 55, ANGLE = 360 / TOT_PLASMA_BULLETS_PER_SHOT;
    private const float COOLDOWN_TIME = 60, DURATION = 4, BULLET_FORCE = 3500;

    protected override void StartEffect() => Run(Shoot());

    private IEnumerator<Wait> Shoot()
    {
        // shot * ANGLE / 2 turns each ring 11 degrees further: 0, 11, 22, up to 55 for the last.
        for (int shot = 0; shot < TOT_SHOTS; shot++)
        {
            SfxManager.Instance.PlayOneShot(_audioSource, "Abilities/plasma-radial-charge");
            for (int angle = 0; angle <= 360; angle += ANGLE)
                ProjectilesPool.Instance.GetFromPool<PlasmaBullet>("PlasmaBullet")?.Init(PlayerMain.Instance, DAMAGE_PER_SHOT, BULLET_FORCE, angle + shot * ANGLE / 2);
            // Six pauses of about 0.67 seconds fill the 4 seconds.
            yield return Wait.Seconds(DURATION / TOT_SHOTS);
        }
        Expire();
    }

    protected override void EndEffect() { }
}
