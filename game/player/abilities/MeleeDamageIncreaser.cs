namespace Drossen;

/// What an ability makes of the damage of blades and hammers.
public static class MeleeDamageIncreaser
{
    public static float multiplierValue { get; internal set; } = 1;
}
