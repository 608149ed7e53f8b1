/*
 * Holds the compendium's entries in the order of their rows.
 */
namespace Drossen;

public sealed class CompendiumData
{
    public List<CompendiumItemVO> items = [];
}
