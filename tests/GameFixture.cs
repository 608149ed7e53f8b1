namespace Drossen.Tests;

/// A fresh game: the shipped catalogs, English texts, and a data folder of its own.
public abstract class GameFixture : IDisposable
{
    protected string Folder { get; } = Directory.CreateTempSubdirectory("drossen").FullName;
    private readonly List<string> _warnings = [];

    protected GameFixture()
    {
        Loop.Reset();
        EventManager.Reset();
        GameData.Reset();
        DataFolder.Use(Path.Combine(Folder, "DrossenFull"));
        Log.Written += Listen;
        (GameData.STEAM_VERSION, GameData.IDDQD) = (false, false);
        GameData.locale = Read<Locale>("LocaleEN");
        GameData.levelsListData = Read<LevelsListData>("Levels");
        GameData.weaponsData = Read<WeaponsData>("Weapons");
        GameData.ammoData = Read<AmmoData>("Ammo");
        GameData.gadgetsData = Read<GadgetsData>("Gadgets");
        GameData.abilitiesData = Read<AbilitiesData>("Abilities");
        GameData.consumablesData = Read<ConsumablesData>("Consumables");
        GameData.keyItemsData = Read<KeyItemsData>("KeyItems");
        GameData.itemsData = Read<ItemsData>("Items");
        GameData.compendiumData = Read<CompendiumData>("Compendium");
        GameData.gameplayModifiersData = Read<GameplayModifiersData>("GameplayModifiers");
        (GameData.levelData, GameData.generatedLevelData) = (null!, null);
        GameData.StartAnew();
        Rng.Seed(1);        // what fails once fails each time
    }

    /// Those of each catalog.
    protected static IEnumerable<CatalogRecord>[] Records =>
    [
        GameData.weaponsData.weapons, GameData.ammoData.ammo, GameData.gadgetsData.gadgets, GameData.abilitiesData.abilities, GameData.consumablesData.consumables,
        GameData.keyItemsData.keyItems, GameData.itemsData.items, GameData.compendiumData.items, GameData.gameplayModifiersData.items,
    ];

    protected static T Read<T>(string name) where T : class => Json.Read<T>(Resources.Text("Json/" + name)!);

    private void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Warning)
            _warnings.Add(text);
    }

    /// A test that is warned of anything else fails: mostly it is a name that doesn't exist.
    protected void ExpectWarning(string part) => Assert.NotEqual(0, _warnings.RemoveAll(text => text.Contains(part)));

    public virtual void Dispose()
    {
        Log.Written -= Listen;
        Loop.Reset();
        Directory.Delete(Folder, recursive: true);
        Assert.True(_warnings.Count == 0, string.Join('\n', _warnings));
    }
}
