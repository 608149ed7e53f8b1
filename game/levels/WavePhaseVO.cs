namespace Drossen;

public sealed class WavePhaseVO
{
    public List<string> enemyTypes = [];
    public int amount;
    public float startAfterSeconds;
    public bool comesLast;                              // not before all others of the wave are dead
    public bool comesAfterwards;                        // once the wave is over: they are held out against, not counted
    public float spawnFrequence;                        // seconds between two enemies
}
