namespace Drossen;

/// <summary>An item, wherever it is held or offered.</summary>
public sealed class InventoryLootItemVO
{
    public enum ItemType { SHOOTING_WEAPON, MELEE_WEAPON, CONSUMABLE, GADGET, AMMO, KEY_ITEM, LOOTABLE_CASH, LOOTABLE_UPGRADED_STAT }

    public ItemType itemType;
    public string itemTypeString = "";                  // how level data names the kind; see ParseType
    public string id = "";
    public int amount;
    public float rarity;
    public string lootableUpgradedStatType = "";
    public float lootableUpgradedStatValue;

    public InventoryLootItemVO() { }

    public InventoryLootItemVO(ItemType pItemType, string pId, int pAmount)
    {
        itemType = pItemType;
        id = pId;
        amount = pAmount;
    }

    public InventoryLootItemVO(string pItemTypeString, string pId, int pAmount, float pRarity)
    {
        itemTypeString = pItemTypeString;
        id = pId;
        amount = pAmount;
        rarity = pRarity;
    }

    public InventoryLootItemVO(ItemType pItemType, string pId, string pLootableUpgradedStatType, float pLootableUpgradedStatValue)
    {
        itemType = pItemType;
        id = pId;
        lootableUpgradedStatType = pLootableUpgradedStatType;
        lootableUpgradedStatValue = pLootableUpgradedStatValue;
    }

    /// <summary>Whether the catalogs have it; cash and upgrades are in none.</summary>
    public bool IsKnown => itemType is ItemType.LOOTABLE_CASH or ItemType.LOOTABLE_UPGRADED_STAT || ItemTexts.Record(this) != null;

    /// <summary>Rows of level data name their kind in words: this makes them items.</summary>
    public void ParseType() => itemType = Enum.Parse<ItemType>(itemTypeString);
}
