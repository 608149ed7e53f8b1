/*
 * Places enemies at the spawners of a built level, one attempt in each frame. Each attempt picks a
 * row from the spawner's choice, checks its distance to the start and the limits on loners, and
 * only then counts the row down. It needs _addedParts and _startPart, so BuildLevel starts it
 * last.
 */
namespace Drossen;

public sealed partial class LevelBuilder
{
    private const float LONERS_CHECK_RADIUS = 60;
    private const int MAX_LONERS_PER_LEVEL = 4;

    private readonly List<Collider> _nearby = [];
    /// <summary>In each level, one loner may be placed close to another.</summary>
    private bool _permitLonerCloseBy;
    private int _totLonersSpawned;

    /// <summary>Makes one attempt to place an enemy in each frame.</summary>
    private IEnumerator<Wait> AddEnemies()
    {
        _permitLonerCloseBy = true;
        bool isIronMan = GameData.SaveGameData.difficulty == GameData.DifficultyLevel.IRON_MAN;
        var spawns = EnemySpawnVO.Copy(GameData.LevelData.enemiesSpawns);
        spawns.RemoveAll(row => row.ironManOnly && !isIronMan);
        // Those first who wait for somebody in particular.
        foreach (var spawner in AllInMisc<EnemiesSpawner>(_addedParts).OrderByDescending(spawner => spawner._company.Count > 0).ThenByDescending(spawner => spawner.MinEnemies))
        {
            float distance = Vector3.Distance(spawner.Transform.Position, _startPart.Transform.Position);
            // The upper bound is exclusive, so 2 and 4 give 2, 3 or 4 attempts. A refused row uses
            // up its attempt, so fewer than MinEnemies may appear.
            int attempts = Rng.Range(spawner.MinEnemies, spawner.MaxEnemies + 1);
            for (int i = 0; i < attempts && spawns.Count > 0; i++)
            {
                var row = Rng.Pick(spawner.Choose(spawns, i, distance));
                if (CanSpawn(row, spawner.Transform.Position))
                    Spawn(row, spawner, spawns);
                yield return Wait.Frame;
            }
        }
    }

    /// <summary>
    /// NoLonersNearby comes last because it can spend the level's one permission, which a row
    /// refused for another reason must not do.
    /// </summary>
    private bool CanSpawn(EnemySpawnVO row, Vector3 position) =>
        Vector3.Distance(position, _startPart.Transform.Position) > row.minDistance
        && (!row.loner || _totLonersSpawned < MAX_LONERS_PER_LEVEL && NoLonersNearby(position));

    private void Spawn(EnemySpawnVO row, EnemiesSpawner spawner, List<EnemySpawnVO> spawns)
    {
        // A row with 1 left is removed after this spawn; one that starts at 0 goes to -1 and stays
        // in the list.
        if (--row.maxAmount == 0)
            spawns.Remove(row);
        spawner.Spawn(row, spawnedAtStart: true);
        GameData.TotEnemiesLeftInLevel++;
        if (!row.loner)
            return;
        Log.Info("LONER SPAWNED " + row.id);
        _totLonersSpawned++;
    }

    private bool NoLonersNearby(Vector3 position)
    {
        Physics.OverlapSphere(position, LONERS_CHECK_RADIUS, Layers.Mask("Enemies"), _nearby);
        if (!_nearby.Exists(collider => collider.GetAbove<AbstractEnemy>() is { Loner: true }))
            return true;
        Log.Info("<color=orange>WARNING: loners nearby</color>");
        // The first loner near another is let through and spends the permission; later ones within
        // the radius are refused.
        if (!_permitLonerCloseBy)
            return false;
        Log.Info("<color=purple>JOLLY: _permitLonerCloseBy</color>");
        _permitLonerCloseBy = false;
        return true;
    }
}
