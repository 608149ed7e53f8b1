namespace Drossen;

/// Beeps near walls that can be broken. What else can be broken and stands nearer hides them.
public sealed class DetectorGadget : PassiveGadget
{
    private const float CHECK_INTERVAL = 1.5f, CHECK_RADIUS = 16;

    public override void Init(IShooter owner, int amount)
    {
        base.Init(owner, amount);
        Run(Check());
    }

    private IEnumerator<Wait> Check()
    {
        while (true)
        {
            yield return Wait.Seconds(CHECK_INTERVAL);
            if (Physics.OverlapSphere(Transform.Position, CHECK_RADIUS, Layers.Mask("Destructible"))?.GetAbove<DestructibleWall>() != null)
                SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.generic, "Gadgets/detector-beep", 0.75f);
        }
    }
}
