/*
 * The root of the "KeyItems" catalog, kept in GameData once it is read.
 */
namespace Drossen;

public sealed class KeyItemsData
{
    public List<KeyItemVO> keyItems = [];
}
