/*
 * Carried keys whose texts come from the locale's list of key items.
 */
namespace Drossen;

public sealed class KeyItemVO : CarriedRecord
{
    protected override List<LocaleNameDescriptionVO> Texts => GameData.locale.keyItems;
}

public sealed class KeyItemsData
{
    public List<KeyItemVO> keyItems = [];
}
