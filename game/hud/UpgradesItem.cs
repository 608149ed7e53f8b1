namespace Drossen;

/// An offer of the upgrade station.
public sealed class UpgradesItem : MenuItem
{
    public enum UPGRADE_CATEGORIES { STAT, INVENTORY_ITEM }
}
