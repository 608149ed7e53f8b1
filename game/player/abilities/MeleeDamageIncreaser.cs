namespace Drossen;

/// <summary>What an ability makes of the damage of blades and hammers.</summary>
public sealed class MeleeDamageIncreaser() : DamageIncreaser(COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 60;

    public static float MultiplierValue { get; private set; } = 1;

    protected override float Multiplier { set => MultiplierValue = value; }
}
