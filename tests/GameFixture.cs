/*
 * Sets up the static game state for a test and tears it down again. xUnit creates a new instance
 * of the class for each test, so the constructor runs before each one and Dispose after it. In
 * between, warnings from the log are gathered; a test takes out those it expects, and Dispose
 * fails on whatever is left.
 */
namespace Drossen.Tests;

/// <summary>A fresh game: the shipped catalogs, English texts, and a data folder of its own.</summary>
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
        // Listening starts before the catalogs are read, so a warning raised while they load
        // counts against the test too.
        Log.Written += Listen;
        (GameData.SteamVersion, GameData.Iddqd) = (false, false);
        GameData.Locale = Read<Locale>("LocaleEN");
        GameData.LevelsListData = Read<LevelsListData>("Levels");
        GameData.WeaponsData = Read<WeaponsData>("Weapons");
        GameData.AmmoData = Read<AmmoData>("Ammo");
        GameData.GadgetsData = Read<GadgetsData>("Gadgets");
        GameData.AbilitiesData = Read<AbilitiesData>("Abilities");
        GameData.ConsumablesData = Read<ConsumablesData>("Consumables");
        GameData.KeyItemsData = Read<KeyItemsData>("KeyItems");
        GameData.ItemsData = Read<ItemsData>("Items");
        GameData.CompendiumData = Read<CompendiumData>("Compendium");
        GameData.GameplayModifiersData = Read<GameplayModifiersData>("GameplayModifiers");
        (GameData.LevelData, GameData.GeneratedLevelData) = (null!, null);
        GameData.StartAnew();
        Rng.Seed(1);        // what fails once fails each time
    }

    /// <summary>Those of each catalog.</summary>
    protected static IEnumerable<CatalogRecord>[] Records =>
    [
        GameData.WeaponsData.weapons, GameData.AmmoData.ammo, GameData.GadgetsData.gadgets, GameData.AbilitiesData.abilities, GameData.ConsumablesData.consumables,
        GameData.KeyItemsData.keyItems, GameData.ItemsData.items, GameData.CompendiumData.items, GameData.GameplayModifiersData.items,
    ];

    protected static T Read<T>(string name) where T : class => Json.Read<T>(Resources.Text("Json/" + name)!);

    /// <summary>
    /// Keeps warnings only; messages of other levels don't decide how a test ends.
    /// </summary>
    private void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Warning)
            _warnings.Add(text);
    }

    /// <summary>A test that is warned of anything else fails: mostly it is a name that doesn't exist.</summary>
    protected void ExpectWarning(string part) => Assert.NotEqual(0, _warnings.RemoveAll(text => text.Contains(part)));

    public virtual void Dispose()
    {
        // The static log would otherwise hold on to this instance and feed it the warnings of
        // later tests.
        Log.Written -= Listen;
        Loop.Reset();
        Directory.Delete(Folder, recursive: true);
        // Comes last because it throws: the loop is reset and the folder deleted even when the
        // test fails here. The warnings themselves become the message.
        Assert.True(_warnings.Count == 0, string.Join('\n', _warnings));
    }
}
