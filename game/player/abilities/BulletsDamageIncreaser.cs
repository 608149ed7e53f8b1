namespace Drossen;

/// What an ability makes of the damage of bullets and pellets.
public static class BulletsDamageIncreaser
{
    public static float multiplierValue { get; internal set; } = 1;
}
