namespace Drossen;

/// The figures of one attempt at a level; never stored.
public sealed class LevelStatsVO
{
    public double startTime;                // by `Time.RealNow`: a machine that sleeps doesn't play
    public int kills;
    public int roundsFired;
    public float effectiveDamage;           // of the shots that hit
    public float optimalDamage;             // of every shot fired
}
