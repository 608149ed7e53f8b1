/*
 * Checks the game's data for agreement between records, levels and translations, so that a missing
 * entry shows up here and not in play. Most tests walk the catalogs in GameData and compare them
 * with each other or with the fields of Locale. The languages are compared through Skeleton, which
 * reads the raw JSON text and reduces it to keys, ids and marks.
 */
using System.Reflection;
using System.Text.RegularExpressions;

namespace Drossen.Tests;

[Collection("one game at a time")]
public partial class CatalogTests : GameFixture
{
    [Fact]
    public void Each_record_has_an_id_of_its_own_and_its_texts()
    {
        GameData.SaveGameData = new() { ngPlusAvailable = true };
        Assert.All(Records, catalog => Assert.Distinct(catalog.Select(record => record.id)));
        Assert.All(Records.SelectMany(catalog => catalog), record => Assert.False(record.Name == "" || record.Description == "", $"{record.id} lacks a text."));
    }

    [Fact]
    public void Weapons_obey_the_rules_that_their_classes_rely_on()
    {
        var weapons = GameData.WeaponsData.weapons;
        Assert.All(weapons, weapon =>
        {
            // One entry per level is needed, because the list is read by the level's index.
            Assert.Equal(GameData.LevelsListData.levelsList.Count, weapon.eligibleForInitialEquipmentRarity.Count);
            if (weapon.weaponType == "melee")
                Assert.True(weapon is { damageDealt: > 0, range: > 0, swingDuration: > 0 and < 2.2f }, weapon.id);
            else
                Assert.True(GameData.GetAmmoData(weapon.ammoType) != null && weapon is { damageDealt: > 0, rateOfFire: > 0, clipSize: > 0, reloadTime: > 0 }, weapon.id);
        });
        Assert.All(weapons.Where(weapon => weapon.ammoType == "shotgunShells"), shotgun => Assert.Equal(0, shotgun.damageDealt % 12));     // shared out among pellets in whole numbers
        Assert.Equal(0, GameData.GetWeaponData("Railgun")!.clipSize % 15);
    }

    [Fact]
    public void Catalogs_fit_each_other()
    {
        // Compared as sequences, so the order has to match as well as the ids.
        Assert.Equal(new CompendiumProgressDataVO().items.Select(item => item.id), GameData.CompendiumData.items.Select(item => item.id));
        Assert.Contains(GameData.GadgetsData.gadgets, gadget => gadget.eligibleForInitialEquipmentNGPlusIronMan);
        Assert.Equal(98, GameData.ItemsData.items.FindIndex(item => item.id.StartsWith("Daily")));      // the archive draws a line there
        // A data disk needs an item with its id plus "Data". Any other key needs a Locale field
        // named after its id plus "MissingMessage", found by reflection; renaming either side
        // breaks the pair.
        Assert.All(GameData.KeyItemsData.keyItems, key => Assert.True(key.id.Contains("dataDisk_")
            ? GameData.ItemsData.items.Exists(item => item.id == key.id + "Data")
            : typeof(Locale).GetField(key.id + "MissingMessage") != null, key.id));
        Assert.Equal(GameData.LevelsListData.levelsList, GameData.Locale.levels.Select(level => level.id));
        Assert.All(GameData.Locale.levels, level => Assert.NotEmpty(level.objectives));
    }

    [Fact]
    public void Each_station_sells_rounds_for_the_guns_that_volunteers_begin_with_there()
    {
        var guns = GameData.WeaponsData.weapons.FindAll(weapon => weapon.weaponType == "shooting" && weapon.eligibleForInitialEquipmentMinLevel != -1);
        // For each level, takes the ammunition of guns that may be handed out by then and whose
        // rarity there is below 1, and removes what is always on sale. Anything left over is a gun
        // without rounds. Guns with a minimum level of -1 were left out above.
        Assert.All(GameData.LevelsListData.levelsList.Index(), level => Assert.Empty(guns
            .Where(gun => level.Index >= gun.eligibleForInitialEquipmentMinLevel && gun.eligibleForInitialEquipmentRarity[level.Index] < 1)
            .Select(gun => gun.ammoType).Except(Catalogs.ReadLevel(level.Item).upgrades.Where(offer => offer.alwaysAvailable).Select(offer => offer.id))));
    }

    /// <summary>
    /// Texts may be empty only in fields whose names end in URL, and lists need at least one entry.
    /// A null or a field of any other type fails too, so a new kind of field needs a case here.
    /// </summary>
    [Fact]
    public void Nothing_is_left_unsaid() => Assert.All(typeof(Locale).GetFields(BindingFlags.Public | BindingFlags.Instance), field => Assert.True(field.GetValue(GameData.Locale) switch
    {
        string text => text != "" || field.Name.EndsWith("URL"),
        System.Collections.ICollection list => list.Count > 0,
        _ => false,
    }, field.Name));

    /// <summary>The ids, the lengths of all lists, and the marks that code replaces.</summary>
    [Fact]
    public void All_languages_have_the_same_ids_and_marks()
    {
        var expected = Skeleton("EN");
        Assert.All(LanguageVO.ALL.Select(language => language.Id), language => Assert.Equal(expected, Skeleton(language)));
    }

    /// <summary>Of the file itself: a record would have an empty text for each missing key.</summary>
    private static List<string> Skeleton(string language)
    {
        List<string> parts = [];
        string before = "";
        foreach (Match text in JsonText().Matches(Resources.Text("Json/Locale" + language)!))
        {
            // A string followed by a colon is a key, and one that comes right after the key "id"
            // is an id; both are kept whole. Other texts shrink to their marks, so "Press [E]"
            // becomes [E]. The marks are sorted because a translation may move them, and a text
            // without any still adds an empty entry, which keeps list lengths comparable.
            bool isKeyOrId = text.Groups["colon"].Success || before == "\"id\":";
            parts.Add(isKeyOrId ? text.Value : string.Join(' ', Mark().Matches(text.Value).Select(mark => mark.Value).Order()));
            before = text.Value;
        }
        return parts;
    }

    /// <summary>
    /// An escaped quote does not end the string. The colon must follow the closing quote directly
    /// for the text to count as a key.
    /// </summary>
    [GeneratedRegex("""
        "(?:[^"\\]|\\.)*"(?<colon>:)?
        """)]
    private static partial Regex JsonText();

    [GeneratedRegex(@"\[\w+\]|\{\w+\}|__\w+__")]
    private static partial Regex Mark();
}
