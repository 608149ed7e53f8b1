/*
 * Puts each option that isn't fixed through all its places and loads the settings anew after each,
 * to see that the choice was stored.
 */
using Drossen.Content;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class SettingsTests : GameFixture
{
    public SettingsTests() => Contents.Register();

    [Fact]
    public void Whatever_is_chosen_in_the_options_is_there_at_the_next_start()
    {
        Settings.Load();
        foreach (var row in SettingsList.BeforeKeys().Concat(SettingsList.AfterKeys(inGame: false)))
            for (int place = row.Count - 1; place >= 0 && !row.IsFixed(); place--)
            {
                row.Set(place);
                Settings.Load();
                // The label stands on both sides only so that a failure tells which row it was.
                Assert.Equal((row.Label(), place), (row.Label(), row.Get()));
            }
    }

    /// <summary>As the next tests expect them.</summary>
    public override void Dispose()
    {
        // Settings are static and outlive the test, so they are loaded again from another folder.
        DataFolder.Use(Path.Combine(Folder, "New"));
        Settings.Load();
        Catalogs.LoadLocale();
        base.Dispose();
    }
}
