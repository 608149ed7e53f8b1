namespace Drossen;

/// A place in a level part where enemies come up.
public sealed class EnemiesSpawner : Component
{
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

    /// Puts an enemy anywhere within the radius.
    public void TransferEnemy(SceneObject enemy)
    {
        var offset = Rng.InCircle * _radius;
        enemy.SetParent(Object.Root.Child("Enemies"), keepWorld: false);
        enemy.Transform.LocalPosition = Transform.LocalPosition + new Vector3(offset.X, 0, offset.Y);
    }
}
