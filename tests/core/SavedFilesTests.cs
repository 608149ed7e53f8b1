/*
 * Checks how records go to the data folder and come back when files are damaged, locked, partial,
 * impossible to write or left by another edition. The table _files joins each file name to its
 * loader and to the record that results, and three tests put all of its rows through the same
 * treatment. Plain undoes the Base64 in which the game writes a record, while DataFolder.Write
 * lets a test put any text in its place. Where a case provokes a warning, the test names it with
 * ExpectWarning.
 */
using System.Text;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class SavedFilesTests : GameFixture
{
    /// <summary>
    /// Record is a function so that it is asked after Load has run; an object stored here would be
    /// the one from before any load.
    /// </summary>
    private static readonly (string File, Action Load, Func<object?> Record)[] _files =
    [
        ("drossensavedata.json", SaveManager.LoadSaveGameData, () => GameData.SaveGameData),
        ("drossenunlockeditemsdata.json", SaveManager.LoadUnlockedItems, () => GameData.UnlockedItemsData),
        ("dftbss.json", SaveManager.LoadDefeatedBosses, () => GameData.DefeatedBossesData),
        ("prstachdat.json", SaveManager.LoadPersistentAchData, () => GameData.PersistentAchData),
        ("cmpprogdata.json", SaveManager.LoadCompendiumProgressData, () => GameData.CompendiumProgressData),
        ("sssd.json", SingleRunStatsManager.LoadStats, () => GameData.SingleRunStatsData),
    ];

    private static string Plain(string file) => Encoding.UTF8.GetString(Convert.FromBase64String(DataFolder.Read(file)!));

    /// <summary>
    /// Each text is tried on all six files, so the JSON with values of the wrong kinds has to hold
    /// something unfit for each record, such as a number for bosses or a list for totKills.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("   ")]
    [InlineData("eyJsZXZlbCI6")]                                            // cut off
    [InlineData("{\"items\":[null],\"bosses\":7,\"level\":\"x\",\"usedGadgets\":{},\"totKills\":[]}")]
    [InlineData("//79/P3+")]                                                // no text at all
    public void A_damaged_file_is_kept_beside_a_new_record(string damaged)
    {
        foreach (var (file, load, record) in _files)
        {
            DataFolder.Write(file, damaged);
            load();
            ExpectWarning("CORRUPTED JSON");
            // The damaged text must lie unchanged under the longer name, and the file itself must
            // already hold the new record, not just the memory.
            Assert.Equal((damaged, Json.Write(record()!)), (DataFolder.Read(file + ".damaged"), Plain(file)));
        }
    }

    [Fact]
    public void One_flipped_bit_does_not_cost_the_run()
    {
        GameData.StartAnew(7);
        SaveManager.SaveGame();
        string path = Path.Combine(DataFolder.Path, "drossensavedata.json");
        byte[] bytes = File.ReadAllBytes(path);
        // 128 is the top bit, which no ASCII character has set, so the byte can't belong to Base64
        // any more. The saved file must be longer than 2085 bytes for this index to exist.
        bytes[2085] ^= 128;
        File.WriteAllBytes(path, bytes);
        SaveManager.LoadSaveGameData();
        ExpectWarning("CORRUPTED JSON");
        // The game goes on with a record at level 0; what is saved from the run is its file, byte
        // for byte.
        Assert.Equal(0, GameData.SaveGameData.level);
        Assert.Equal(bytes, File.ReadAllBytes(path + ".damaged"));
    }

    /// <summary>A backup or a virus scanner may hold any of them while the game starts.</summary>
    [Fact]
    public void A_record_that_cannot_be_read_for_a_while_is_never_replaced()
    {
        foreach (var (file, load, record) in _files)
        {
            load();
            string saved = DataFolder.Read(file)!;
            // FileShare.None keeps the load inside from opening the file. It must still supply a
            // record, so that the game can start.
            using (File.Open(Path.Combine(DataFolder.Path, file), FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            {
                load();
                Assert.NotNull(record());
            }
            // The lock is gone by now, so writing could succeed. The file must stay as it was all
            // the same, because the record in memory didn't come from it.
            SaveManager.SaveGame();
            SingleRunStatsManager.SaveStats(ignoreAccuracyDivider: false);
            Assert.Equal(saved, DataFolder.Read(file));
            ExpectWarning(file);
        }
    }

    [Fact]
    public void A_place_that_cannot_be_written_does_not_stop_the_game()
    {
        // A plain file takes the folder's own name, so nothing can be created inside it. This
        // works only while the folder doesn't exist yet.
        File.WriteAllText(DataFolder.Path, "no folder");
        foreach (var (_, load, record) in _files)
        {
            load();
            Assert.NotNull(record());
        }
        ExpectWarning("already exists");
    }

    [Fact]
    public void A_run_comes_back_as_it_was_saved()
    {
        SaveManager.LoadSaveGameData();
        GameData.SaveGameData.level = 4;
        // A letter beyond ASCII and quotes within the text try both the encoding and the escaping.
        GameData.SaveGameData.employeeData.lastName = "Ōta \"7\"";
        GameData.SaveGameData.playerStats.maxArmorMult = 1.1f;
        string saved = Json.Write(GameData.SaveGameData);
        SaveManager.SaveGame();
        SaveManager.LoadSaveGameData();

        Assert.Equal(saved, Json.Write(GameData.SaveGameData));
        // Loading also hands the stored multiplier on to the static PlayerStats.
        Assert.Equal(1.1f, PlayerStats.MaxArmorMult);
        Assert.Equal("", GameData.SaveGameData.equippedGadget!.id);         // nothing equipped
        // Pins the names and order of the first and last fields as they are written; a field added
        // at the end changes this text.
        Assert.StartsWith("{\"employeeData\":{\"id\":", saved);
        Assert.EndsWith(",\"ironManCompleted\":false,\"gameplayModifiers\":[],\"finalScene\":\"\",\"knownThings\":[],\"gadgetGivesWay\":false}", saved);
    }

    [Fact]
    public void Plain_and_partial_files_are_read()
    {
        // JSON without Base64 is accepted, unknown fields are passed over, and missing ones keep
        // their defaults.
        DataFolder.Write("drossensavedata.json", "{ \"level\": 3, \"unknown\": [{}] }");
        SaveManager.LoadSaveGameData();
        Assert.Equal((3, 1), (GameData.SaveGameData.level, GameData.SaveGameData.ironManVolunteersLeft));
        Assert.Equal(SaveManager.GetStartDate(), GameData.Date);            // none was stored

        DataFolder.Write("drossenunlockeditemsdata.json", "{\"items\":[\"a\",\"b\",\"a\"]}");
        SaveManager.LoadUnlockedItems();
        Assert.Equal(["a", "b"], GameData.UnlockedItemsData.items);
    }

    [Fact]
    public void Another_editions_progress_is_taken_over()
    {
        // An edition's folder is made if need be, and a file already there is overwritten. The
        // folder Drossen answers to the edition "Prologue", DrossenDemo to "Demo".
        void Put(string edition, string file, string text) =>
            File.WriteAllText(Path.Combine(Directory.CreateDirectory(Path.Combine(Folder, edition)).FullName, file), text);
        Put("Drossen", "drossensavedata.json", "{\"level\":1}");
        Put("Drossen", "dftbss.json", "{\"bosses\":[\"Zuze\"]}");
        Put("DrossenDemo", "drossensavedata.json", "{\"lev");

        Assert.True(DemoPrologueLoadManager.OtherSaveFileExists("Prologue"));
        Assert.False(DemoPrologueLoadManager.OtherUnlockedItemsFileExists("Prologue"));
        DemoPrologueLoadManager.InjectOtherSaveFile("Demo");                // damaged: nothing happens
        ExpectWarning("Demo drossensavedata.json");
        Assert.False(SaveManager.SaveFileExists());
        DemoPrologueLoadManager.InjectOtherSaveFile("Prologue");
        SaveManager.LoadSaveGameData();
        // Stored as level 1 but read as 2, since a defeated boss was put beside it.
        Assert.Equal(2, GameData.SaveGameData.level);                       // the first boss is behind them

        Put("Drossen", "drossenunlockeditemsdata.json", "{\"items\":[\"a\"]}");
        Put("DrossenDemo", "sssd.json", "{\"totKills\":5,\"newAccuracyDivider\":3}");
        // With a save of its own at level 4, the game must ignore the level 1 in the other folder.
        // The items then come from one edition and the stats from the other.
        GameData.SaveGameData.level = 4;
        SaveManager.SaveGame();
        DemoPrologueLoadManager.TakeOver();                                 // only what there is none of yet
        SaveManager.LoadSaveGameData();
        Assert.Equal((4, "a"), (GameData.SaveGameData.level, GameData.UnlockedItemsData.items.Single()));
        Assert.Equal((5, 3), (GameData.SingleRunStatsData.totKills, GameData.SingleRunStatsData.newAccuracyDivider));
    }
}
