/*
 * A carried record whose name and description come from the locale's consumables.
 */
namespace Drossen;

public sealed class ConsumableVO : CarriedRecord
{
    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.consumables;
}
