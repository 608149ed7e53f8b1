namespace Drossen;

public abstract partial class AbstractEnemy : Component
{
    /// Placed when the level was built: its death counts.
    public bool spawnedAtStart;
    public bool loner;
    /// The wave that released it.
    public string waveId = "";

    /// Hunts the player at once, seen or not.
    public virtual void Activate() { }
}
