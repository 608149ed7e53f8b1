namespace Drossen;

/// <summary>A place in a level part where enemies appear.</summary>
public sealed class EnemiesSpawner : Component
{
    private const int MOST_TRIES = 10;
    private const float GIRTH = 1.5f, OVER_THINGS = 6, STEP = 3;

    internal float _radius;
    internal int _minEnemies, _maxEnemies;
    /// <summary>Who comes first, second and so on, where the level has such ones left and it is far enough from the start; all others are like the last one.</summary>
    internal List<string> _company = [];
    private Boarding? _burrow;

    public int MinEnemies => _minEnemies;
    public int MaxEnemies => _maxEnemies;

    /// <summary>Those among whom the next one is drawn.</summary>
    internal List<EnemySpawnVO> Choose(List<EnemySpawnVO> rows, int number, float distance)
    {
        if (_company.Count == 0)
            return rows;
        string kind = _company[Math.Min(number, _company.Count - 1)];
        var wanted = rows.FindAll(row => row.id == kind);
        return wanted.Exists(row => distance > row.minDistance) ? wanted : rows;      // near the start fewer come, here too
    }

    /// <summary>Whoever comes to an empty room comes through its floor: one hears it, and finds the hole.</summary>
    internal void Dig(AbstractEnemy enemy)
    {
        _burrow ??= Templates.Create<Boarding>("Objects/Misc/Burrow", Object);
        if (_burrow == null)
            return;
        SfxManager.Instance.PlayOneShot(_burrow.Get<AudioSource>()!, "Environment/destructible-wall-break", 0.7f);
        _burrow.Bring(enemy);
    }

    /// <summary>It waits there until it sees the player.</summary>
    public SceneObject? Spawn(EnemySpawnVO data, bool spawnedAtStart)
    {
        if (EnemiesPool.Instance.GetFromPool(data.id) is not { } enemy)
            return null;
        if (enemy.Get<AbstractEnemy>() is { } own)
            (own.SpawnedAtStart, own.Loner) = (spawnedAtStart, data.loner);
        TransferEnemy(enemy);
        enemy.Transform.Yaw = Rng.Range(0f, 360);       // nobody has lined them up
        return enemy;
    }

    /// <summary>Puts an enemy at a random free place within the radius that can be reached from here in a straight line.</summary>
    public void TransferEnemy(SceneObject enemy)
    {
        enemy.SetParent(Object.Root.Child("Enemies"), keepWorld: false);
        for (int left = MOST_TRIES; left > 0; left--)
        {
            var offset = Rng.InCircle * (_radius * left / MOST_TRIES);
            enemy.Transform.LocalPosition = Transform.LocalPosition + new Vector3(offset.X, 0, offset.Y);
            if (IsFree(enemy.Transform.Position))
                return;
        }
    }

    /// <summary>Moves waiting enemies to the nearest place from which they can walk. Called once `Navigation` is built, which is after they were placed.</summary>
    internal static void FreeAll()
    {
        foreach (var enemy in Scenes.All<AbstractEnemy>())
            if (enemy is { SpawnedAtStart: true, Activated: false, _isRooted: false } && Navigation.Nearest(enemy.Transform.Position, float.MaxValue, out var place))
                enemy.Transform.Position = place;
    }

    /// <summary>Whether a place has nothing solid in it, and no wall or gap in the floor between it and here.</summary>
    private bool IsFree(Vector3 place)
    {
        if (Navigation.IsBuilt && !Navigation.Nearest(place, GIRTH, out _))
            return false;
        int solids = Layers.Mask("Environment", "Destructible", "Interactables");
        var way = place - Transform.Position;
        if (Physics.OverlapSphere(place + new Vector3(0, GIRTH + 0.5f, 0), GIRTH, solids) != null || Physics.Ray(Transform.Position + new Vector3(0, OVER_THINGS, 0), way, way.Length(), solids, out _))
            return false;
        for (float left = way.Length(); left > 0; left -= STEP)
            if (!Physics.Ray(Transform.Position + Misc.Normalize(way) * left + Vector3.UnitY, -Vector3.UnitY, 2, Layers.Mask("FloorRoof"), out _))
                return false;
        return true;
    }
}
