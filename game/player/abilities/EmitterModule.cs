/*
 * Adds damage and a looping sound to the field's repeated checks. Whoever is still within at the
 * next check is hurt again, and these hits count for the player's accuracy.
 */
namespace Drossen;

/// <summary>Rays that hurt whoever comes near.</summary>
public abstract class EmitterModule(string barrier, int damage, float radius, float interval, float rotationSpeed, float volume) : FieldAbility(barrier, radius, interval, rotationSpeed, DURATION, COOLDOWN_TIME)
{
    private const float DURATION = 7, COOLDOWN_TIME = 54;

    protected override void StartEffect()
    {
        SfxManager.Instance.Play(_audioSource, "Player/geiger-counter", loop: true, volume: volume);
        base.StartEffect();
    }

    protected override void Touch(IKillable victim) => victim.Take(new(damage, Transform.Position, CountsForAccuracy: true));

    protected override void EndEffect()
    {
        base.EndEffect();
        // The sound loops, so it would go on after the effect if it weren't stopped here.
        SfxManager.Instance.Stop(_audioSource);
    }
}
