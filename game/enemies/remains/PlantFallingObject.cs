namespace Drossen;

/// <summary>A piece of the ceiling that a plant lets fall. It hurts enemies too.</summary>
public sealed class PlantFallingObject : WarnedStrike
{
    protected override void Hit(IKillable victim)
    {
        bool isEnemy = victim.Object.Layer == Layers.Number("Enemies") && victim.Life > 0;
        base.Hit(victim);
        if (isEnemy)
            Run(CountKill(victim));
    }

    private static IEnumerator<Wait> CountKill(IKillable victim)
    {
        yield return Wait.Frame;
        if (victim.Life <= 0)
            SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_PlantObjectKill, 1);
    }
}
