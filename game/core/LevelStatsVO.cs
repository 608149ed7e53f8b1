namespace Drossen;

/// <summary>The figures of one attempt at a level; never stored.</summary>
public sealed class LevelStatsVO
{
    public double StartTime;                // by `Time.RealNow`: a machine that sleeps doesn't play
    public int Kills;
    public int RoundsFired;
    public float EffectiveDamage;           // of the shots that hit
    public float OptimalDamage;             // of every shot fired
}
