namespace Drossen.Content;

/// <summary>Places in level parts that the game looks for.</summary>
internal static class Places
{
    [Template("Objects/Level/Place")]
    [Template("Objects/Level/PlayerSpawnPoint")]
    [Template("Objects/Level/PreviousDeadPlayerTransform")]
    private static void Place(SceneObject o) { }

    [Template("Objects/Level/KeyItemSpawner")]
    private static void KeyItemSpawner(SceneObject o) => o.Add<KeyItemSpawner>()._lootableTemplate = "Objects/Misc/KeyItemCrate";

    /// <summary>Gets its id and its places from the script that makes it.</summary>
    [Template("Objects/Misc/Wave")]
    private static void Wave(SceneObject o) => o.Add<Wave>();

    [Template("Objects/Level/EnemiesSpawner")]
    private static void EnemiesSpawner(SceneObject o)
    {
        var spawner = o.Add<EnemiesSpawner>();
        (spawner._radius, spawner._minEnemies, spawner._maxEnemies) = (5, 0, 2);
    }
}
