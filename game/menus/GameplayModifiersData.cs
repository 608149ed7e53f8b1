/*
 * Holds the modifier records; their order is that of the rows.
 */
namespace Drossen;

public sealed class GameplayModifiersData
{
    public List<GameplayModifiersItemVO> items = [];
}
