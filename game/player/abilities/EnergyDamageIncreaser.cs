namespace Drossen;

/// What an ability makes of the damage of plasma, lasers and electricity.
public static class EnergyDamageIncreaser
{
    public static float multiplierValue { get; internal set; } = 1;
}
