namespace Drossen;

public sealed class EnemySpawnVO
{
    public string id = "";
    public int maxAmount;
    public int minDistance;                             // from the start part
    public bool eligibleForRespawn;
    public bool loner;
    public bool ironManOnly;

    public EnemySpawnVO() { }

    public EnemySpawnVO(string id, int maxAmount, int minDistance, bool eligibleForRespawn, bool loner, bool ironManOnly)
    {
        this.id = id;
        this.maxAmount = maxAmount;
        this.minDistance = minDistance;
        this.eligibleForRespawn = eligibleForRespawn;
        this.loner = loner;
        this.ironManOnly = ironManOnly;
    }

    /// <summary>Copies rows for code that changes their amounts: those of the level must stay as they are.</summary>
    public static List<EnemySpawnVO> Copy(List<EnemySpawnVO> rows) =>
        rows.ConvertAll(row => new EnemySpawnVO(row.id, row.maxAmount, row.minDistance, row.eligibleForRespawn, row.loner, row.ironManOnly));
}
