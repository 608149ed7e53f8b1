/*
 * Checks levels that are played in waves: the barge of Level4, the train of Level7 and a small
 * scene made by hand. Most tests load a whole level through Enter, which makes each wave a single
 * phase of four enemies, and then move the player, kill what comes and let time pass with Play.
 * They compare the waves, the saved game, the places of the enemies and the achievements earned in
 * a pretended storefront, which Dispose closes after each test.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class WaveLevelTests : GameFixture
{
    /// <summary>
    /// The smallest level of this kind: it adds nothing, so what happens in the scene comes from
    /// AbstractWaveLevel.
    /// </summary>
    private sealed class Siege : AbstractWaveLevel;

    private static void MakeScene()
    {
        var level = new SceneObject("Level");
        var misc = level.AddChild("Misc");
        // Three crates for three cases: a common one, a persistent one and one that is switched
        // off. Only the first may get loot.
        foreach (var (x, isPersistent, isActive) in new[] { (10, false, true), (20, true, true), (30, false, false) })
        {
            var crate = Templates.Create("Objects/Misc/LootCrate", misc)!;
            crate.Transform.Position = new(x, 0, 0);
            crate.Get<Crate>()!._persistent = isPersistent;
            crate.Active = isActive;
        }
        new SceneObject("PreviousDeadPlayerTransform").Transform.Position = new(50, 0, 50);
        var start = new SceneObject("Start");
        start.Transform.Position = new(5, 0, -5);
        level.Add<Siege>()._playerSpawnPoint = start;
    }

    private static void Play(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    [Fact]
    public void The_barge_has_loot_in_its_crates_and_brings_back_who_goes_overboard()
    {
        Contents.Register();
        LevelStage.Prepare("Level4");
        SaveManager.LoadSaveGameData();
        Scenes.Load("Level4");
        Play(3);
        var deck = PlayerMain.Instance.Transform.Position;
        // The player is put 20 beside the deck and must be back within 1 of his old place after
        // 1.3 s.
        PlayerMain.Instance.Transform.Position = deck + new Vector3(0, 0, -20);
        Play(1.3f);
        Assert.InRange(Vector3.Distance(PlayerMain.Instance.Transform.Position, deck), 0, 1);
        var crates = Scenes.All<Crate>();
        Assert.NotEmpty(crates);
        Assert.All(crates, crate => Assert.False(crate.Empty));
    }

    [Fact]
    public void A_hand_made_level_fills_its_crates_and_starts_in_its_first_frame()
    {
        Contents.Register();
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        // Set after the save is loaded and before the scene is, so that loading the save cannot
        // undo it and the level finds a dead player to place.
        GameData.SaveGameData.previousDeadPlayerData = new() { employeeData = new() { id = "41" } };
        Scenes.Register("Siege", MakeScene);
        Scenes.Load("Siege");
        int starts = 0;
        Loop.Frame(1 / 60f);
        // The listener comes after the first frame, so only the ten frames that follow are
        // counted, and exactly one start must fall into them.
        EventManager.OnLevelStart.Add(() => starts++);
        for (int i = 0; i < 10; i++)
            Loop.Frame(1 / 60f);
        Assert.Equal(1, starts);
        Assert.InRange(Vector3.Distance(PlayerMain.Instance.Transform.Position, new(5, 0, -5)), 0, 1);
        // The crates are expected in the order in which MakeScene adds them, and the inactive one
        // has to be asked for.
        var crates = Scenes.Find("Level")!.AllBelow<Crate>(inactive: true);
        Assert.InRange(crates[0].GetItems().Count, 1, 4);
        Assert.All(crates.Skip(1), crate => Assert.True(crate.Empty));
        Assert.InRange(Vector3.Distance(Scenes.First<PreviousDeadPlayer>()!.Transform.Position, new(50, 0, 50)), 0, 12);
    }

    /// <summary>As a volunteer whose deeds are counted meets it; each wave sends four.</summary>
    private static void Enter(string level)
    {
        Contents.Register();
        LevelStage.Prepare(level);
        SaveManager.LoadSaveGameData();
        GameData.GeneratedLevelData = null;
        // The saved number is the level's place in the list. The barge test reads it again later
        // to see that the next level has been reached.
        GameData.SaveGameData.level = GameData.LevelsListData.levelsList.IndexOf(level);
        // The phases are replaced before the scene is loaded, so the number of enemies that a test
        // counts does not hang on the game's data.
        foreach (var wave in GameData.LevelData.waves)
            wave.phases = [new() { enemyTypes = ["ZombieDrossen"], amount = 4 }];
        Scenes.Load(level);
        Play(1);
    }

    /// <summary>
    /// FindAll makes a new list, so killing its members while going through it does not disturb the
    /// loop.
    /// </summary>
    private static List<AbstractEnemy> Alive => Scenes.All<AbstractEnemy>().FindAll(enemy => !enemy.Dead);

    private static void Kill(AbstractEnemy enemy) => enemy.Take(new(10000, default, IsForced: true));

    private static void GoTo(SceneObject part)
    {
        // The player is moved at once, and the two seconds let the level notice it. The check then
        // makes sure that he counts as being in that part before the test goes on.
        PlayerMain.Instance.Transform.Position = part.Transform.Position;
        Play(2);
        Assert.Equal(part.Name, GameData.CurrentLevelPartName);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_barge_lands_after_its_last_wave_and_honours_who_never_died_on_it(bool hasDied)
    {
        var shop = PretendedStorefront.Open(0);
        Enter("Level4");
        // Both values are set after Enter, because it loads the save and would overwrite them.
        GameData.SaveGameData.difficulty = GameData.DifficultyLevel.NIGHTMARE;
        GameData.SaveGameData.bargeDeath = hasDied;
        var waves = new List<string>();
        EventManager.OnWaveTriggered.Add(waves.Add);
        // All that live are killed once a second, so the waves can follow one another. The loop
        // ends when the scene changes or after 200 s, and in the second case the level number
        // below is wrong.
        for (int second = 0; second < 200 && Scenes.Current == "Level4"; second++)
        {
            Play(1);
            Alive.ForEach(Kill);
        }
        Assert.Equal("Level5", GameData.LevelsListData.levelsList[GameData.SaveGameData.level]);
        Assert.Equal(5, waves.Count);
        Assert.Equal(!hasDied, shop.Earned.Contains(SteamAchievementsManager.Ach_BargeNoDeath));
    }

    [Fact]
    public void A_death_on_the_barge_is_still_known_after_a_break()
    {
        Enter("Level4");
        EventManager.OnGameOver.Dispatch();
        // Loading reads the save again, so the death is only found if it was written when the game
        // was over.
        SaveManager.LoadSaveGameData();
        Assert.True(GameData.SaveGameData.bargeDeath);
    }

    [Fact]
    public void They_board_the_train_far_from_the_volunteer_wherever_he_is_and_ten_kills_in_the_engine_are_honoured()
    {
        var shop = PretendedStorefront.Open(0);
        Enter("Level7");
        var engine = Scenes.First<Level7EndPart>()!.Object;
        var wagons = Scenes.All<LevelPart>();
        foreach (int index in new[] { 0, 4 })
        {
            GoTo(wagons.Find(part => part.IndexInCombination == index)!.Object);
            // Only enemies with a wave's id are counted and measured. Each is killed in the second
            // in which it is seen, so it counts once. If four have not come within 30 s, the range
            // check ends the loop.
            for (int seconds = 0, boarded = 0; boarded < 4; seconds++)
            {
                Assert.InRange(seconds, 0, 30);
                Play(1);
                foreach (var enemy in Alive)
                {
                    if (enemy.WaveId != "")
                        Assert.InRange(Vector3.Distance(enemy.Transform.Position, PlayerMain.Instance.Transform.Position), 100, 175 + 45);
                    boarded += enemy.WaveId != "" ? 1 : 0;
                    Kill(enemy);
                }
            }
        }

        void KillSome(int count)
        {
            for (; count > 0; count--)
                Kill(Templates.Create<AbstractEnemy>("Objects/Enemies/ZombieDrossen")!);
        }
        GoTo(engine);
        // Nine kills, a walk to another wagon and nine more make 18 without the achievement, so
        // leaving the engine must start the count anew. The next kill is the tenth of one stay.
        KillSome(9);
        GoTo(wagons[0].Object);
        GoTo(engine);
        KillSome(9);
        Assert.DoesNotContain(SteamAchievementsManager.Ach_Train, shop.Earned);
        KillSome(1);
        Assert.Contains(SteamAchievementsManager.Ach_Train, shop.Earned);
    }

    /// <summary>Its wagons are not equally long: at some places none is as far away as it should be.</summary>
    [Fact]
    public void Wherever_on_the_train_the_volunteer_stands_somebody_comes()
    {
        Enter("Level7");
        foreach (var wave in Scenes.All<Wave>())
            wave.DynamicUpdateSpawnPoints([]);
        EventManager.OnWaveTriggered.Dispatch(GameData.LevelData.waves[0].id);
        var current = Scenes.All<Wave>().Find(wave => wave.Id == GameData.LevelData.waves[0].id)!;
        var wagons = Scenes.All<LevelPart>().ConvertAll(part => part.Transform.Position.X);
        for (float x = wagons.Min() - 20; x < wagons.Max() + 20; x += 6)
        {
            PlayerMain.Instance.Transform.Position = new(x, 0, 0);
            // The wave is given an empty list at each stop, so the points found after 0.3 s must
            // have been chosen for this place. The stops are 6 apart and go 20 beyond the first
            // and last wagon.
            current.DynamicUpdateSpawnPoints([]);
            Play(0.3f);
            Assert.NotEmpty(current._spawnPoints);
        }
    }

    /// <summary>
    /// xUnit calls this after each test, failed ones too, so no pretended storefront is left open
    /// for the next.
    /// </summary>
    public override void Dispose()
    {
        PretendedStorefront.Close();
        base.Dispose();
    }
}
