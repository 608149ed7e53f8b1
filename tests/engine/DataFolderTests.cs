/*
 * Checks that saves and preferences survive failed writes, files held by another program and
 * damaged content. The constructor moves DataFolder to a folder of its own and keeps the path, so
 * tests can block, lock or inspect files behind its back. Reopen leaves that folder and returns,
 * which makes Preferences read from disk again.
 */
namespace Drossen.Tests.Engine;

/// <summary>The player's files must outlive every crash.</summary>
[Collection("one game at a time")]
public class DataFolderTests
{
    private readonly string _folder;

    public DataFolderTests()
    {
        OwnFolder.UseNew();
        _folder = DataFolder.Path;
    }

    [Fact]
    public void A_file_is_replaced_whole_or_not_at_all()
    {
        Assert.Null(DataFolder.Read("save.json"));
        Assert.True(DataFolder.Write("/save.json", "first ключ"));
        Assert.Equal("first ключ", DataFolder.Read("save.json"));
        // A directory under the draft's name makes the draft fail, and the old save must then
        // remain untouched.
        Directory.CreateDirectory(Path.Combine(_folder, "save.json.new"));       // the draft can't be written
        Assert.False(DataFolder.Write("save.json", "second"));
        Assert.Equal("first ключ", DataFolder.Read("save.json"));
        Directory.Delete(Path.Combine(_folder, "save.json.new"));
        Assert.True(DataFolder.Write("save.json", "2"));
        // A successful write leaves no draft lying beside the save.
        Assert.Equal(["save.json"], Directory.GetFiles(_folder).Select(Path.GetFileName));
        for (int i = 0; i < 2; i++)
        {
            DataFolder.Write("save.json", $"damaged {i}");
            // The second damaged file gets a number, so it does not overwrite the first.
            DataFolder.SetAside("save.json");
        }
        Assert.Equal((false, "damaged 0", "damaged 1"), (DataFolder.Exists("save.json"), DataFolder.Read("save.json.damaged"), DataFolder.Read("save.json.damaged2")));
    }

    [Fact]
    public void A_file_that_another_program_holds_for_a_moment_is_read_all_the_same()
    {
        DataFolder.Write("save.json", "1");
        var other = File.Open(Path.Combine(_folder, "save.json"), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        DataFolder.Patience = 10_000;       // the timer is late on a busy machine
        // Lets go after 30 ms, while Read is still trying.
        using var release = new Timer(_ => other.Dispose(), null, 30, Timeout.Infinite);
        Assert.Equal("1", DataFolder.Read("save.json"));
    }

    [Fact]
    public void What_cannot_be_read_is_left_as_it_is_until_it_can()
    {
        string path = Path.Combine(_folder, "save.json");
        DataFolder.Write("save.json", "months of play");
        using (File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Null(DataFolder.Read("save.json"));
        // After a failed read a write is refused, or a game that began with nothing would wipe out
        // the save it could not see. A read that succeeds lifts the refusal.
        Assert.False(DataFolder.Write("save.json", "nothing"));
        Assert.Equal("months of play", DataFolder.Read("save.json"));
        Assert.True(DataFolder.Write("save.json", "more"));

        var held = File.Open(path, FileMode.Open, FileAccess.ReadWrite, FileShare.None);
        // Asked when the file stays unreadable; true means another try.
        DataFolder.RepeatsReading = file =>
        {
            Assert.Equal(path, file);
            held.Dispose();                                                 // the player closes the other program, and says so
            return true;
        };
        Assert.Equal("more", DataFolder.Read("save.json"));
        // The hook is static and would otherwise outlive this test.
        DataFolder.RepeatsReading = null;
    }

    [Fact]
    public void Preferences_last_and_damaged_ones_start_anew()
    {
        Preferences.Set("volume", 0.7f);
        Preferences.Set("language", "EN\n\"");
        Preferences.Set("mode", 3);
        // Save is not called here: the frame itself has to bring the changes to disk.
        Loop.Frame(0.016f);
        Reopen();
        Assert.Equal((0.7f, "EN\n\"", 3, true, false), (Preferences.GetFloat("volume"), Preferences.GetString("language"), Preferences.GetInt("mode"), Preferences.Has("mode"), Preferences.Has("x")));
        DataFolder.Write("preferences.json", "{\"entries\":[{");
        Reopen();
        Assert.Equal((false, 5), (Preferences.Has("mode"), Preferences.GetInt("mode", 5)));
        Preferences.Set("mode", 1);
        Preferences.Save();
        Reopen();
        Assert.Equal(1, Preferences.GetInt("mode"));
    }

    private void Reopen()
    {
        OwnFolder.UseNew();
        // Asking for a key while in the other folder makes Preferences forget the values in
        // memory; without it the tests would pass on those alone.
        Preferences.Has("");
        DataFolder.Use(_folder);
    }
}
