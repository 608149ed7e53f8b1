/*
 * Takes one point of health from a victim at each touch and requests the same amount for the
 * player, so the gain grows with the number of touches. The field's radius, interval and duration
 * go to the base class, to which StartEffect hands over after its sound.
 */
namespace Drossen;

/// <summary>Takes life from those around, and gives it to the volunteer.</summary>
public sealed class HealthAbsorber() : FieldAbility("RadialIndicator", RADIUS, ABSORB_INTERVAL, INDICATOR_ROTATION_SPEED, DURATION, COOLDOWN_TIME)
{
    private const float DURATION = 5, COOLDOWN_TIME = 90, RADIUS = 10, ABSORB_INTERVAL = 0.5f, INDICATOR_ROTATION_SPEED = 20;
    private const int HEALTH_SUCKED_AMOUNT = 1;

    protected override void StartEffect()
    {
        SfxManager.Instance.Play(_audioSource, "Abilities/generic-activation", volume: 2);
        base.StartEffect();
    }

    protected override void Touch(IKillable victim)
    {
        victim.Take(new(HEALTH_SUCKED_AMOUNT, Transform.Position, CountsForAccuracy: true));
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "Abilities/health-absorber-healing", 0.1f);
        EventManager.OnPlayerHealthRestore.Dispatch(HEALTH_SUCKED_AMOUNT, false);
    }
}
