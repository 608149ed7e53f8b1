namespace Drossen;

public sealed class WaveVO
{
    public string id = "";
    public List<WavePhaseVO> phases = [];               // all start together
}

public sealed class WavePhaseVO
{
    public List<string> enemyTypes = [];
    public int amount;
    public float startAfterSeconds;
    public float spawnFrequence;                        // seconds between two enemies
}

public sealed class WallWaveVO
{
    public string enemyId = "";
    public float until;
}
