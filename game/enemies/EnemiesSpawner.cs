namespace Drossen;

/// A place in a level part where enemies come up.
public sealed class EnemiesSpawner : Component
{
    private const int MOST_TRIES = 10;
    private const float GIRTH = 1.5f;

    internal float _radius;
    internal int _minEnemies, _maxEnemies;

    public int minEnemies => _minEnemies;
    public int maxEnemies => _maxEnemies;

    /// It waits there until it sees the player.
    public SceneObject? Spawn(EnemySpawnVO data, bool spawnedAtStart)
    {
        if (EnemiesPool.Instance.GetFromPool(data.id) is not { } enemy)
            return null;
        if (enemy.Get<AbstractEnemy>() is { } own)
            (own.spawnedAtStart, own.loner) = (spawnedAtStart, data.loner);
        TransferEnemy(enemy);
        enemy.Transform.Yaw = Rng.Range(0f, 360);       // nobody has lined them up
        return enemy;
    }

    /// Anywhere within the radius, but in nothing solid: the closer to the middle, the more room there is.
    public void TransferEnemy(SceneObject enemy)
    {
        enemy.SetParent(Object.Root.Child("Enemies"), keepWorld: false);
        int walls = Layers.Mask("Environment");
        for (int left = MOST_TRIES; left > 0; left--)
        {
            var offset = Rng.InCircle * (_radius * left / MOST_TRIES);
            enemy.Transform.LocalPosition = Transform.LocalPosition + new Vector3(offset.X, 0, offset.Y);
            if (Physics.OverlapSphere(enemy.Transform.Position + new Vector3(0, GIRTH + 0.5f, 0), GIRTH, walls) == null)
                return;
        }
    }
}
