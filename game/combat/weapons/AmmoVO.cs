/*
 * A carried record with a limit, whose texts come from the locale's ammo list.
 */
namespace Drossen;

public sealed class AmmoVO : CarriedRecord
{
    public int limit;

    protected override List<LocaleNameDescriptionVO> Texts => GameData.Locale.ammo;
}
