namespace Drossen;

public sealed class WavePhaseVO
{
    public List<string> enemyTypes = [];
    public int amount;
    public float startAfterSeconds;
    public float spawnFrequence;                        // seconds between two enemies
}
