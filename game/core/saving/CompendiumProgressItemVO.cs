/*
 * Pairs a compendium id with its number of kills, zero unless given.
 */
namespace Drossen;

public sealed class CompendiumProgressItemVO
{
    public string id = "";
    public int killed;

    public CompendiumProgressItemVO() { }

    public CompendiumProgressItemVO(string id, int killed = 0)
    {
        this.id = id;
        this.killed = killed;
    }
}
