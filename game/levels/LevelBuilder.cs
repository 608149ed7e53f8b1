namespace Drossen;

/// Puts a level together from one of its stored layouts: a part a frame, then the joints, the loot and the enemies.
public sealed partial class LevelBuilder : Component
{
    /// Parts, joints and loot are in place.
    public readonly GameEvent OnDone = new();

    /// Names of templates, one of which closes each opening that leads nowhere.
    internal List<string> _closingElements = [];

    public Vector3 playerSpawnPosition { get; private set; }
}
