namespace Drossen;

public sealed class SingleRunStatsDataVO
{
    public int gameplayTime;                            // seconds
    public int maleVolunteersDeceased, femaleVolunteersDeceased;
    public int roundsFired, totKills;
    public float accuracySum;                           // always 0
    public float newAccuracy;                           // the sum of the samples, in percent
    public int newAccuracyDivider;                      // their number
}
