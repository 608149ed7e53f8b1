namespace Drossen;

/// <summary>An offer of the upgrade station: a better stat, or an item.</summary>
public sealed class UpgradeVO : CatalogRecord
{
    public int price;
    public string category = "";            // "STAT" or "INVENTORY_ITEM"
    public string upgradeType = "";         // the name of the stat, or of the kind of item
    public float value;
    public int amount;
    public float rarity;                    // the chance to be left out
    public bool alwaysAvailable;

    private static readonly List<LocaleNameDescriptionVO> _unknown = [];

    public UpgradeVO() { }

    public UpgradeVO(string id, int price, string category, string upgradeType, float value, int amount, float rarity, bool alwaysAvailable)
    {
        this.id = id;
        this.price = price;
        this.category = category;
        this.upgradeType = upgradeType;
        this.value = value;
        this.amount = amount;
        this.rarity = rarity;
        this.alwaysAvailable = alwaysAvailable;
    }

    protected override List<LocaleNameDescriptionVO> Texts => category == "STAT" ? GameData.Locale.upgradesOnly : upgradeType switch
    {
        "CONSUMABLE" => GameData.Locale.consumables,
        "AMMO" => GameData.Locale.ammo,
        "GADGET" => GameData.Locale.gadgets,
        "MELEE_WEAPON" or "SHOOTING_WEAPON" => GameData.Locale.weapons,
        _ => _unknown,
    };

    public override string Name => Texts == _unknown ? "???" : base.Name;
    public override string Description => Texts == _unknown ? "???" : base.Description;
}
