namespace Drossen;

/// The life of the level that is one hand-made scene, where enemies come in waves.
public abstract class AbstractWaveLevel : LevelFlow
{
    internal SceneObject _playerSpawnPoint = null!;
}
