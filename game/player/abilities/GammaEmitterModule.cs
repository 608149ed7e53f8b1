namespace Drossen;

/// <summary>Its field grows out of the volunteer, and hurts until it is back in him.</summary>
public sealed class GammaEmitterModule() : EmitterModule("GammaEmitterBarrier", 55, RADIUS, 0.4f, 150, 2)
{
    private const float RADIUS = 17, EXPAND_DURATION = 0.5f, RETRACT_DURATION = 0.35f;

    protected override void StartEffect()
    {
        base.StartEffect();
        Run(Scale(0, RADIUS, EXPAND_DURATION));
    }

    protected override IEnumerator<Wait> ExpireAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        yield return Wait.For(Scale(RADIUS, 0, RETRACT_DURATION));
        Expire();
    }

    private IEnumerator<Wait> Scale(float start, float end, float duration) =>
        Change.Over(duration, t => Ring?.LocalScale = new(Easing.EaseOutExpo(start, end, t)));
}
