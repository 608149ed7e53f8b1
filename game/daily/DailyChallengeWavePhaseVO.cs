namespace Drossen;

public sealed class DailyChallengeWavePhaseVO
{
    public List<DailyChallengeEnemyTypeVO> enemyTypes = [];
    public float startAfterSeconds;                     // written by the room for each wave
    public float spawnFrequence;
}
