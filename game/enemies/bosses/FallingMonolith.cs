namespace Drossen;

/// Called down by Zuze, whom it does not spare.
public sealed class FallingMonolith : WarnedStrike
{
    internal const string NAME = "FallingMonolith";

    protected override void Hit(IKillable victim)
    {
        (victim as Zuze)?.BeingHitByMonolith();
        base.Hit(victim);
    }
}
