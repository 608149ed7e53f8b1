namespace Drossen;

/// <summary>What an ability makes of the damage of plasma, lasers and electricity.</summary>
public sealed class EnergyDamageIncreaser() : DamageIncreaser(COOLDOWN_TIME)
{
    private const float COOLDOWN_TIME = 50;

    public static float MultiplierValue { get; private set; } = 1;

    protected override float Multiplier { set => MultiplierValue = value; }
}
