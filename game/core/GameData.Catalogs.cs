namespace Drossen;

/// <summary>The language, and what there is in the game: `Catalogs` reads them.</summary>
public static partial class GameData
{
    public static string? Language;
    public static Locale Locale = null!;
    /// <summary>What is painted on floors, by its English words.</summary>
    public static List<LineVO> Signs = [];
    public static LevelsListData LevelsListData = null!;
    public static ItemsData ItemsData = null!;
    public static CompendiumData CompendiumData = null!;
    public static GameplayModifiersData GameplayModifiersData = null!;
    public static LevelData LevelData = null!;
    public static AmmoData AmmoData = null!;
    public static WeaponsData WeaponsData = null!;
    public static ConsumablesData ConsumablesData = null!;
    public static KeyItemsData KeyItemsData = null!;
    public static GadgetsData GadgetsData = null!;
    public static AbilitiesData AbilitiesData = null!;
    public static DailyChallengeConfigData DailyChallengeConfigData = null!;

    public static AmmoVO? GetAmmoData(string id) => Find(AmmoData.ammo, id);
    public static WeaponVO? GetWeaponData(string id) => Find(WeaponsData.weapons, id);
    public static ConsumableVO? GetConsumableData(string id) => Find(ConsumablesData.consumables, id);
    public static GadgetVO? GetGadgetData(string id) => Find(GadgetsData.gadgets, id);
    public static KeyItemVO? GetKeyItemData(string id) => Find(KeyItemsData.keyItems, id);
    public static string? GetAbilityName(string id) => Find(AbilitiesData.abilities, id)?.Name;

    /// <summary>A loop instead of `List.Find`, which would allocate: this is called for each shot.</summary>
    private static T? Find<T>(List<T> records, string id) where T : CatalogRecord
    {
        foreach (var record in records)
            if (record.id == id)
                return record;
        return null;
    }
}
