namespace Drossen.Workbench;

/// <summary>Keeps a constant number of enemies around the player.</summary>
internal sealed class Horde(int size)
{
    private static readonly string[] _kinds =
    [
        "ZombieDrossen", "ZombieDrossenScientist", "ZombieDrossenSoldier", "ZombieDrossen", "MiniSpider", "BladedDrossen", "MiniSpider", "HandEnemy", "ShootingDrossenAutomaticRifle", "ZombieBigDrossen",
        "EyeEnemy", "SpiderEnemy", "ChargingEnemy", "WormEnemy", "BloatedZombieEnemy", "MaggotEnemy",
    ];

    /// <summary>New ones come up around the volunteer for those that fell.</summary>
    internal void Fill()
    {
        for (int awake = Scenes.All<AbstractEnemy>().Count(enemy => enemy.Activated); awake < size; awake++)
        {
            var enemy = EnemiesPool.Instance.GetFromPool<AbstractEnemy>(_kinds[awake % _kinds.Length])!;
            Navigation.Nearest(PlayerMain.Instance.Transform.Position + Angle.Direction(Rng.Range(0f, 360)) * Rng.Range(30f, 90), 200, out var place);
            enemy.Transform.Position = place;
            enemy.Activate();
        }
    }
}
