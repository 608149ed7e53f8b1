/*
 * Follows a run from level to level: leaving by the exit, dying, what the next volunteer finds and
 * reads, and which level comes next. The constructor loads Level0 with puppets in place of enemies
 * and lets it run for a second. Tests then act through the exit, damage or events, let frames pass
 * with Run, and read the outcome mainly from GameData.SaveGameData, where level tells how far the
 * run has come and casualties who has died. The order of leaving and dying matters, and several
 * tests differ in just that.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class LevelFlowTests : GameFixture
{
    /// <summary>
    /// The enemy templates have to be registered before the scene is loaded, since loading may
    /// create them. The difficulty is set after the save is loaded and before the scene is.
    /// </summary>
    public LevelFlowTests()
    {
        Contents.Register();
        foreach (string id in new[] { "ZombieDrossen", "MiniSpider", "BladedDrossen", "ZombieBigDrossen" })
            Templates.Register("Objects/Enemies/" + id, o => o.Add<Puppet>());
        LevelStage.Prepare("Level0");
        SaveManager.LoadSaveGameData();
        GameData.Difficulty = GameData.DifficultyLevel.HARD;
        Scenes.Load("Level0");
        Run(1);
    }

    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>
    /// The id goes into the list before the event is sent, so a listener that looks there finds the
    /// objective done.
    /// </summary>
    private static void CompleteObjective()
    {
        GameData.ObjectivesIds.Add("StartGenerator");
        EventManager.OnObjectiveCompleted.Dispatch("StartGenerator");
    }

    private static void UseExit() => Scenes.Find("Exit")!.Get<Exit>()!.StartInteracting(default);

    /// <summary>
    /// Announces the death without any damage being dealt. The flag is set only after the listeners
    /// have run.
    /// </summary>
    private static void Die()
    {
        EventManager.OnGameOver.Dispatch();
        GameData.GameOver = true;
    }

    [Fact]
    public void The_exit_opens_with_the_last_objective_and_leads_to_the_next_level()
    {
        // The first try comes before the objective is done and has to change nothing.
        UseExit();
        Run(1);
        Assert.Equal(0, GameData.SaveGameData.level);
        CompleteObjective();
        UseExit();
        Run(1);
        Assert.Equal((1, "Level1"), (GameData.SaveGameData.level, GameData.LevelData.id));
        // The level is already left, so this game over must not be entered as a casualty.
        Die();
        Assert.Empty(GameData.SaveGameData.casualties);
    }

    [Fact]
    public void A_letter_beside_the_way_out_is_offered_first()
    {
        var exit = Scenes.Find("Exit")!.Get<Exit>()!;
        var letter = Templates.Create<PickableItem>("Objects/Items/PickableItem")!;
        var player = PlayerMain.Instance;
        // The player stands 3 in front of the exit and the letter lies 4 further on. The exit is
        // therefore nearer, and distance alone would offer it first.
        player.Transform.Position = exit.Transform.Position + exit.Transform.Forward * 3;
        letter.Transform.Position = player.Transform.Position + exit.Transform.Forward * 4;
        Run(0.5f);
        Assert.Same(letter, player.Get<PlayerInteractions>()!.Offered);
        // With the letter gone the exit is offered from the same spot, which shows that it was
        // within reach all along.
        letter.Object.Destroy();
        Run(0.5f);
        Assert.Same(exit, player.Get<PlayerInteractions>()!.Offered);
    }

    [Fact]
    public void A_data_disk_is_in_the_archive_after_the_level()
    {
        Inventory.Instance.AddItem(null, new(InventoryLootItemVO.ItemType.KEY_ITEM, "dataDisk_0", 0));
        CompleteObjective();
        UseExit();
        Run(1);
        // The disk is unlocked under its id with "Data" added, and the item itself leaves the
        // inventory.
        Assert.True(GameData.IsItemUnlocked("dataDisk_0Data"));
        Assert.False(Inventory.Instance.ContainsItem("dataDisk_0"));
        Assert.True(Scenes.First<BetweenLevelsScreen>()!._dataDiskFound.Active);
    }

    [Fact]
    public void Nobody_dies_on_the_way_out()
    {
        CompleteObjective();
        UseExit();
        // One frame lets the leaving begin, so both hits fall before the next level is there.
        Loop.Frame(1 / 60f);
        PlayerMain.Instance.Take(new(900, default));
        // A forced blast is tried as well as the plain hit, as neither may kill now. The 900 is
        // deadly otherwise: the next test dies of it.
        PlayerMain.Instance.TakeBlast(new(900, PlayerMain.Instance.Transform.Position, IsForced: true), 10);
        Run(1);
        Assert.Equal((1, 0), (GameData.SaveGameData.level, GameData.SaveGameData.casualties.Count));
    }

    [Fact]
    public void Who_is_dead_does_not_get_out()
    {
        PlayerMain.Instance.Take(new(900, default));
        // Calls the leaving directly, past the exit, so it is LevelFlow itself that has to refuse
        // a dead player.
        LevelFlow.Leave();
        Run(1);
        Assert.Equal((0, 1), (GameData.SaveGameData.level, GameData.SaveGameData.casualties.Count));
    }

    [Fact]
    public void Who_dies_while_a_boss_appears_is_not_kept_from_the_next_try()
    {
        bool isOver = false;
        // The request to reload is what starts the next try, so the test only waits for it to be
        // sent.
        EventManager.OnReloadLevelRequest.Add(() => isOver = true);
        Die();
        Run(0.3f);
        // The intro ends 0.3 seconds after the death, while the game over is still under way, and
        // must not stop it.
        EventManager.OnBossIntroEnd.Dispatch();
        Run(3);
        Assert.True(isOver);
    }

    /// <summary>
    /// An enemy with a known id is called by its name, one with an empty id is not on file, and a
    /// death with no enemy at all counts as an accident.
    /// </summary>
    [Theory]
    [InlineData("CompendiumHand", "The hand")]
    [InlineData("", "staff not on file")]
    [InlineData(null, "accident at work")]
    public void The_next_volunteer_reads_what_became_of_the_last(string? killer, string cause)
    {
        // Taken before the hit, so the text is compared with the one who died, whoever is in
        // employeeData afterwards.
        string dead = GameData.SaveGameData.employeeData.lastName;
        GameData.SaveGameData.cash = 342;
        var enemy = killer == null ? null : new SceneObject("Killer").Add<Puppet>();
        enemy?._compendiumId = killer!;
        PlayerMain.Instance.Take(new(900, default, By: enemy?.Object));
        Run(4);
        string text = Scenes.First<PreLevelScreen>()!._obituary.Text;
        // Adds up the cash that stays with the dead. The text has to give the rest of the 342: if
        // 300 stayed, it contains " 42.".
        int left = GameData.SaveGameData.previousDeadPlayerData.stuff.Where(item => item.itemType == InventoryLootItemVO.ItemType.LOOTABLE_CASH).Sum(item => item.amount);
        Assert.All([dead, cause, $" {342 - left}."], part => Assert.Contains(part, text));
        Run(10);        // long enough to read it
        // The screen waits for the reader and does not go on by itself in this time.
        Assert.Equal("PreLevelScreen", Scenes.Current);
    }

    [Fact]
    public void Who_leaves_a_level_has_what_he_brought_into_it()
    {
        // Cash and armour are gained inside the level, and leaving the run has to drop both: cash
        // ends at 0 and the multiplier at 1.
        Earnings.Collect(50);
        PlayerStats.UpdateStat(PlayerStats.Stat.MAX_ARMOR, 1);
        NewRun.Leave();
        Run(0.1f);
        Assert.Equal((0, 1), (GameData.SaveGameData.cash, PlayerStats.MaxArmorMult));
    }

    [Fact]
    public void What_flies_to_a_dead_man_is_not_the_next_ones()
    {
        PlayerMain.Instance.Take(new(900, default));
        // The cash appears right where the dead player is, so it reaches him without delay. It has
        // to vanish and still add nothing to the save, which belongs to the next volunteer by
        // then.
        var cash = MiscPool.Instance.GetFromPool<Cash>("Cash")!;
        cash.Transform.Position = PlayerMain.Instance.Transform.Position;
        cash.SetValue(50);
        cash.Init(Vector3.UnitX);
        Run(1.5f);
        Assert.False(cash.IsActive);
        Assert.Equal(0, GameData.SaveGameData.cash);
    }

    [Fact]
    public void The_next_volunteer_finds_the_body_in_an_early_room()
    {
        // He dies in the start part, but the body has to lie in a part with index 2 to 4.
        GameData.CurrentLevelPartName = "Level0StartPart";
        string dead = GameData.SaveGameData.employeeData.id;
        Die();
        Assert.Equal(dead, GameData.SaveGameData.casualties[0].id);
        Scenes.Load("Level0");
        Run(1);
        var part = Scenes.First<PreviousDeadPlayer>()!.Object.Root.Get<LevelPart>()!;
        Assert.InRange(part.IndexInCombination, 2, 4);
    }

    [Fact]
    public void A_few_enemies_come_back_for_the_way_out_but_not_where_the_player_stands()
    {
        GameData.CurrentLevelPartName = "Level0Storage";
        int before = Back().Count;
        // With 11 enemies left nobody comes back, with 10 some do: the limit lies between the two.
        GameData.TotEnemiesLeftInLevel = 11;
        CompleteObjective();
        Assert.Equal(before, Back().Count);
        GameData.TotEnemiesLeftInLevel = 10;
        // Who comes back and where is open to chance, so the event is sent ten times to give a
        // wrong place more occasions to show.
        for (int i = 0; i < 10; i++)
            EventManager.OnAllObjectiveCompleted.Dispatch();
        Assert.NotEmpty(Back());
        Assert.DoesNotContain(Back(), enemy => enemy.Object.Root.Name == "Level0Storage");

        // Counts only puppets that were not there from the start.
        static List<Puppet> Back() => Scenes.All<Puppet>().FindAll(enemy => !enemy.SpawnedAtStart);
    }

    /// <summary>
    /// Level 5 leads to 7, or to 6 by the special exit, and 6 leads on to 7. Level 8 leads to 9
    /// with platform A and to 10 without, and 9 goes past 10 to 11. Level 11 is the last: the
    /// number stays and a final scene is set instead.
    /// </summary>
    [Theory]
    [InlineData(4, false, "", 5)]
    [InlineData(5, false, "", 7)]
    [InlineData(5, true, "", 6)]
    [InlineData(6, true, "", 7)]
    [InlineData(8, false, "A", 9)]
    [InlineData(8, false, "", 10)]
    [InlineData(9, false, "A", 11)]
    [InlineData(11, false, "A", 11)]
    public void The_way_through_the_levels_forks(int completed, bool specialExit, string platform, int next)
    {
        var run = new SaveGameDataVO { level = completed, specialLevelExitTaken = specialExit, trainPlatformChoice = platform };
        LevelFlow.ChooseNextLevel(run);
        Assert.Equal((next, completed == 11), (run.level, run.finalScene != ""));
    }
}
