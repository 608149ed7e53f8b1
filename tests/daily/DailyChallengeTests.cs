/*
 * Covers the daily challenge: what a day generates, whether the ids in its catalog exist, how a
 * daily run keeps off the saved one, which best scores are kept, and two devices of its rooms.
 * DailyStage.Prepare sets the room, day and seed and has to come before the scene is loaded; Play
 * then steps the loop at 60 frames a second, with a robot at the controls if one is given. Content
 * is registered in the constructor because scenes and templates are looked up by name.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class DailyChallengeTests : GameFixture
{
    private const string ROOM = "dailyChallengeRoom0";

    public DailyChallengeTests() => Contents.Register();

    public override void Dispose()
    {
        PretendedStorefront.Close();
        base.Dispose();
    }

    private static void Play(float seconds, Robot? robot = null)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
        {
            // The robot acts before the frame, so that the frame already sees its input.
            robot?.Act(1 / 60f);
            Loop.Frame(1 / 60f);
        }
    }

    /// <summary>What the menu tells of a day.</summary>
    private static string Describe(int day)
    {
        PretendedStorefront.Close();
        DailyStage.Prepare(ROOM, day, seed: 1);
        var (room, info) = DailyChallenge.GenerateDailyContent();
        return $"{room.id}\n{info}";
    }

    [Fact]
    public void Everybody_gets_the_same_on_a_day_and_something_else_on_the_next()
    {
        var days = Enumerable.Range(300, 30).Select(Describe).ToList();
        // Another seed in the shared generator must not matter: day 304, at index 4 of a list that
        // begins with 300, has to be described as before.
        Rng.Seed(77);
        Assert.Equal(days[4], Describe(304));
        Assert.Equal(days.Count, days.Distinct().Count());
        // A description begins with the room's id, and the ids are as long as ROOM, so this cuts
        // out the id. Thirty days have to bring up five different rooms.
        Assert.Equal(5, days.Select(day => day[..ROOM.Length]).Distinct().Count());
    }

    [Fact]
    public void The_catalog_names_what_exists()
    {
        var config = Read<DailyChallengeConfigData>("DailyChallengeConfig");
        // The catalog refers to scenes, pictures, texts and templates by plain strings, which no
        // compiler checks. The id goes along as the message, so a failure names the entry.
        Assert.All(config.rooms, room =>
        {
            Assert.True(Scenes.Exists(room.id) && Resources.Picture("UI/DailyChallengeRooms/" + room.pic) != null && Resources.HasText("Json/DailyChallengeRooms/" + room.data), room.id);
            Assert.NotEqual("", GameData.Locale.Text(room.id + "Name"));
        });
        Assert.All(config.easyPhases.Concat(config.mediumPhases).Concat(config.hardPhases).SelectMany(phase => phase.enemyTypes),
            type => Assert.True(Templates.Exists("Objects/Enemies/" + type.id), type.id));
        Assert.All(config.rangedWeapons.Concat(config.meleeWeapons), id => Assert.NotNull(GameData.GetWeaponData(id)));
        Assert.All(config.abilities, id => Assert.NotNull(GameData.GetAbilityName(id)));
        Assert.All(config.loreItems, id => Assert.Contains(GameData.ItemsData.items, item => item.id == id));
        Assert.All(config.suppliesBoxesLoot, row =>
        {
            row.ParseType();
            Assert.True(row.IsKnown, row.id);
        });
    }

    /// <summary>The storefront's entries hold the day as a rounded float, so the game has to round it in the same way.</summary>
    [Fact]
    public void The_key_of_a_day_is_rounded_as_in_the_storefronts_entries() => Assert.Equal(0, DailyChallengeData.Today % 128);

    /// <summary>Also when the game is killed in the middle: nothing is written that could be half of one run and half of the other.</summary>
    [Fact]
    public void A_daily_run_leaves_the_saved_one_alone()
    {
        DailyStage.Prepare(ROOM, day: null, seed: 1);
        GameData.SaveGameData.level = 4;
        GameData.SaveGameData.cash = 321;
        SaveManager.SaveGame();
        SaveManager.SavePersistentAchData();
        // Both the data in memory and the files are noted, since a daily run could spoil either.
        string saved = Json.Write(GameData.SaveGameData);
        var files = ReadFiles();

        Scenes.Load(ROOM);
        Play(8, new Robot());
        // Proves that the run really changes the data in memory, without which the comparison at
        // the end would mean nothing.
        Assert.NotEqual(saved, Json.Write(GameData.SaveGameData));
        Assert.Contains(DailyChallengeData.EmployeeData.lastName, DailyChallengeAdditionalUI.Instance._employeeName.Text);
        // Saving in the middle of a daily run must leave the files as they were.
        SaveManager.SaveGame();
        SaveManager.SavePersistentAchData();
        SingleRunStatsManager.SaveStats(ignoreAccuracyDivider: false);
        PlayerMain.Instance.Take(new(100000, default, IsForced: true));
        Play(8);

        Assert.Equal("DailyChallengeRecapScreen", Scenes.Current);
        Assert.Equal(saved, Json.Write(GameData.SaveGameData));
        // The best scores of the days are the one thing a daily run may write.
        Assert.Equal(files, ReadFiles().Where(file => !file.Contains("dlydays.json")));

        // Sorted, because the order of GetFiles is not guaranteed. The path stands before the
        // content, so a file that was added or is missing shows as well.
        static List<string> ReadFiles() => [.. Directory.GetFiles(DataFolder.Path).Order().Select(file => file + File.ReadAllText(file))];
    }

    [Fact]
    public void Each_day_keeps_its_best_score_and_the_oldest_make_room()
    {
        for (int day = 1; day <= 12; day++)
        {
            DailyChallengeData.Day = day;
            // The first score falls with each day, from 1999 on day 1 to 1988 on day 12, and the
            // 500 after it must not replace it.
            DailyDays.Keep(2000 - day);
            DailyDays.Keep(500);
        }
        string[] rows = DailyDays.List().Split('\n');
        // The newest comes first: row 1 is day 12 and row 10 is day 3 with 1997. The last row ends
        // in 1999, the highest of all twelve.
        Assert.EndsWith(": 1988", rows[1]);
        Assert.EndsWith(": 1997", rows[10]);
        Assert.EndsWith(": 1999", rows[^1]);
        // A day without a score still gets the first row, with 0.
        DailyChallengeData.Day = 13;
        Assert.EndsWith(": 0", DailyDays.List().Split('\n')[1]);
    }

    [Fact]
    public void Supplies_fall_and_wait_only_for_a_while()
    {
        DailyStage.Prepare(ROOM, day: null, seed: 1);
        Scenes.Load(ROOM);
        Play(1);
        var box = MiscPool.Instance.GetFromPool<DailyChallengeSupplyBox>(DailyChallengeSupplyBox.NAME)!;
        box.Fill(new(InventoryLootItemVO.ItemType.AMMO, "nails", 40), fromJson: false);
        // Off while the box falls, on a second later. It is still there after 19 s and gone after
        // 22 s.
        Assert.False(box._boxCollider.Enabled);
        Play(1);
        Assert.True(box._boxCollider.Enabled);
        Play(18);
        Assert.True(box.Object.Active);
        Play(3);
        Assert.False(box.Object.Active);
        // Emptied when it goes, or the next one from the pool would bring these nails along.
        Assert.Empty(box._items);
    }

    [Fact]
    public void The_beam_burns_until_its_switch_turns_back()
    {
        // Takes the last digit off and puts 2 in its place: dailyChallengeRoom2.
        DailyStage.Prepare(ROOM[..^1] + 2, day: null, seed: 1);
        Scenes.Load(DailyChallengeData.RoomId);
        Play(1);
        var laser = Scenes.All<DailyChallengeRoom2Laser>().Single();
        var console = Scenes.All<DailyChallengeRoomTimeoutSwitch>().Single();
        for (int use = 0; use < 2; use++)
        {
            // Makes up for the burns of the round before, so that the second use begins like the
            // first.
            EventManager.OnPlayerHealthRestore.Dispatch(100, false);
            console.StartInteracting(default);
            Play(2);
            int life = Stand();
            // Two stays are compared: while the beam burns, the second has to cost something more.
            Assert.True(Stand() < life);
            // By now more than 11 s have gone by since the switch was used, and a further stay
            // must cost nothing.
            Play(9);
            life = Stand();
            Assert.Equal(life, Stand());
        }

        // Puts the volunteer 20 units down the beam for 0.3 s and tells what he has left. Armor is
        // added to life, since either may take the damage. He steps 8 units aside afterwards, so
        // that he does not burn between two calls.
        int Stand()
        {
            PlayerMain.Instance.Transform.Position = laser.Transform.Position + laser.Transform.Forward * 20;
            Play(0.3f);
            int left = PlayerMain.Instance.Life + PlayerMain.Instance.Armor;
            PlayerMain.Instance.Transform.Position += Vector3.UnitZ * 8;
            return left;
        }
    }
}
