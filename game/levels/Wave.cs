namespace Drossen;

/// Releases the enemies of one wave of the level's data, and counts them until none is left.
public sealed partial class Wave : Component
{
    internal string _id = "";
    internal List<SceneObject> _spawnPoints = [];

    /// Read in the first frame.
    public string id
    {
        get => _id;
        set => _id = value;
    }

    public void DynamicUpdateSpawnPoints(List<SceneObject> spawnPoints) => _spawnPoints = [.. spawnPoints];
}
