namespace Drossen;

public abstract partial class AbstractEnemy : Component
{
    public int life { get; protected set; }
    public bool isBoss => this is AbstractBoss;

    /// Placed when the level was built: its death counts.
    public bool spawnedAtStart;
    public bool loner;
    /// The wave that released it.
    public string waveId = "";

    /// Hunts the player at once, seen or not.
    public virtual void Activate() { }
}
