namespace Drossen;

/// The figures of one attempt at a level; never stored.
public sealed class LevelStatsVO
{
    public DateTime startTime;
    public int kills;
    public int roundsFired;
    public float effectiveDamage;           // of the shots that hit
    public float optimalDamage;             // of every shot fired
}
