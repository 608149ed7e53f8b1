namespace Drossen;

/// The bosses beaten in this run: "Zuze", "GiantEye", "Heart", "Brain".
public sealed class DefeatedBossesDataVO
{
    public List<string> bosses = [];
}
