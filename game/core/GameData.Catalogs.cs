namespace Drossen;

/// The language, and what there is in the game: `Catalogs` reads them.
public static partial class GameData
{
    public static string? language;
    public static Locale locale = null!;
    /// What is painted on floors, by its English words.
    public static List<LineVO> signs = [];
    public static LevelsListData levelsListData = null!;
    public static ItemsData itemsData = null!;
    public static CompendiumData compendiumData = null!;
    public static GameplayModifiersData gameplayModifiersData = null!;
    public static LevelData levelData = null!;
    public static AmmoData ammoData = null!;
    public static WeaponsData weaponsData = null!;
    public static ConsumablesData consumablesData = null!;
    public static KeyItemsData keyItemsData = null!;
    public static GadgetsData gadgetsData = null!;
    public static AbilitiesData abilitiesData = null!;
    public static DailyChallengeConfigData dailyChallengeConfigData = null!;

    public static AmmoVO? GetAmmoData(string id) => Find(ammoData.ammo, id);
    public static WeaponVO? GetWeaponData(string id) => Find(weaponsData.weapons, id);
    public static ConsumableVO? GetConsumableData(string id) => Find(consumablesData.consumables, id);
    public static GadgetVO? GetGadgetData(string id) => Find(gadgetsData.gadgets, id);
    public static KeyItemVO? GetKeyItemData(string id) => Find(keyItemsData.keyItems, id);
    public static string? GetAbilityName(string id) => Find(abilitiesData.abilities, id)?.name;

    /// A loop instead of `List.Find`, which would allocate: this is called for each shot.
    private static T? Find<T>(List<T> records, string id) where T : CatalogRecord
    {
        foreach (var record in records)
            if (record.id == id)
                return record;
        return null;
    }
}
