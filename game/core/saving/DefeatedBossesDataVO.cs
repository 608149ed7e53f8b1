namespace Drossen;

/// <summary>The bosses beaten in this run: "Zuze", "GiantEye", "Heart", "Brain".</summary>
public sealed class DefeatedBossesDataVO
{
    public List<string> bosses = [];
}
