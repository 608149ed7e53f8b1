/*
 * Lends UpgradesView its rows, which the base list returns when it empties.
 */
namespace Drossen;

public sealed class UpgradeItemsPool : SingleKindPool<UpgradesItem>
{
    private static UpgradeItemsPool? _instance;

    public static UpgradeItemsPool Instance => Single.Of(ref _instance);

    protected override string Template => "UI/UpgradesItem";
}
