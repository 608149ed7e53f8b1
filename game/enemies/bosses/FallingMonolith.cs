namespace Drossen;

/// <summary>Called down by Zuze. It can hit him too.</summary>
public sealed class FallingMonolith : WarnedStrike
{
    internal const string NAME = "FallingMonolith";
    /// <summary>On medium three of them kill an unhurt player.</summary>
    private const int DAMAGE_TO_PLAYER = 145;

    protected override void Hit(IKillable victim)
    {
        (victim as Zuze)?.BeingHitByMonolith();
        Hit(victim, victim is PlayerMain ? DAMAGE_TO_PLAYER : _damage);
    }
}
