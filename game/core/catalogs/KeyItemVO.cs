/*
 * A carried record that finds its texts by id among the locale's keyItems.
 */
namespace Drossen;

public sealed class KeyItemVO : CarriedRecord
{
    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.keyItems;
}
