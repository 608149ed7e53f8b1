namespace Drossen;

public abstract partial class AbstractEnemy : Component
{
    /// For killing it.
    internal int _points;

    public int points => _points;
    public int life { get; protected set; }
    public bool isBoss => this is AbstractBoss;

    /// Placed when the level was built: its death counts.
    public bool spawnedAtStart;
    public bool loner;
    /// The wave that released it.
    public string waveId = "";

    /// From the pool it comes without a past: a foreign death would end a wave early.
    protected override void OnEnable() => (spawnedAtStart, loner, waveId) = (false, false, "");

    /// Hunts the player at once, seen or not.
    public virtual void Activate() { }
}
