namespace Drossen;

/// <summary>How much dead enemies drop in a daily challenge, by the points that they are worth.</summary>
public static class DailyChallengeMisc
{
    /// <summary>Kinds of rounds that count for more or less than others.</summary>
    private static readonly Dictionary<string, float> AMMO_FACTORS = new()
    {
        ["fuel"] = 0.7f, ["shotgunShells"] = 0.5f, ["energyCells"] = 0.9f, ["shortBullets"] = 1.6f, ["nails"] = 0.9f, ["longBullets"] = 0.4f, ["mediumBullets"] = 1,
    };

    internal static int PointsOf(SceneObject enemy) => enemy.Get<AbstractEnemy>()?.Points ?? 0;

    public static float DropAmmoProbability(SceneObject enemy) => PointsOf(enemy) switch { < 300 => 0.25f, < 500 => 0.35f, < 1000 => 0.5f, < 2000 => 0.7f, _ => 1 };

    public static int GetDroppedAmmoAmount(SceneObject enemy, string ammoId)
    {
        int amount = Draw(enemy, 3, 3);
        return AMMO_FACTORS.TryGetValue(ammoId, out float factor) ? Round(amount * factor) : amount;
    }

    public static int GetDroppedHealthAmount(SceneObject enemy) => Draw(enemy, 3, 5);

    public static int GetDroppedArmorAmount(SceneObject enemy) => Draw(enemy, 3.25f, 4);

    /// <summary>A root of the enemy's points, plus a random part of another one.</summary>
    private static int Draw(SceneObject enemy, float sure, float random)
    {
        int points = PointsOf(enemy);
        return Round(Misc.NthRoot(points, sure) + Misc.NthRoot(points, random) * Rng.Value);
    }

    private static int Round(float value) => (int)Math.Round((double)value);
}
