namespace Drossen;

/// The life of a level that is assembled from parts.
public abstract class AbstractLevel : LevelFlow
{
    internal LevelBuilder _levelBuilder = null!;
}
