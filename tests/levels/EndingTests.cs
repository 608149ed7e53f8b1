/*
 * Follows a finished run from the screen after the last level through film, epilogue and figures
 * to the start screen and into the next cycle. RunUntil waits for a scene with a time limit, and
 * HoldConfirm keeps Enter down for a given time. The tests set up SaveGameData by hand and let
 * LevelFlow choose from it what comes next. Two more tests look at the films themselves: where the
 * actors stand and how numbers are written.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class EndingTests : HudFixture
{
    /// <summary>
    /// Returns at once if the scene is already there. Otherwise it looks again after each 0.1 s and
    /// fails when the limit is reached, naming the scene in which the game got stuck.
    /// </summary>
    private static void RunUntil(string scene, float most)
    {
        for (float time = 0; Scenes.Current != scene; time += 0.1f)
        {
            Assert.True(time < most, $"{scene} has not come after {most} s: this is {Scenes.Current}");
            Run(0.1f);
        }
    }

    private static void HoldConfirm(float seconds)
    {
        Input.Set(Key.Enter, 1);
        Run(seconds);
        Input.Set(Key.Enter, 0);
    }

    /// <summary>The last level is done, by keys and nothing else the next cycle begins.</summary>
    [Theory]
    [InlineData(GameData.DifficultyLevel.HARD, GameData.Ending.REBOOT, "EndingReboot", 1, false)]
    [InlineData(GameData.DifficultyLevel.NEW_GAME_PLUS, GameData.Ending.DESTRUCTION, "EndingDestruction", 2, true)]
    public void After_the_last_level_come_a_film_what_became_of_it_the_figures_and_the_next_cycle(GameData.DifficultyLevel difficulty, GameData.Ending ending, string film, int cycle, bool isIronManOpen)
    {
        // ngCounter starts one below cycle and must equal it at the end. The second row is a
        // NEW_GAME_PLUS run, which opens IRON_MAN for the next one.
        var run = GameData.SaveGameData;
        (run.level, run.ending, run.ngPlusAvailable, run.ngCounter) = (11, ending, cycle > 1, cycle - 1);
        GameData.Difficulty = difficulty;
        LevelFlow.ChooseNextLevel(run);
        Scenes.Load("BetweenLevelsScreen");
        Run(1);

        Press(Key.Enter);
        RunUntil(film, 2);
        RunUntil("EpilogueScreen", 65);
        // The number of pages is left open. Ten presses are the limit, after which a stuck
        // epilogue fails in RunUntil.
        for (int i = 0; i < 10 && Scenes.Current == "EpilogueScreen"; i++)
        {
            Press(Key.Enter);
            Run(0.7f);
        }
        RunUntil("FinalStatsScreen", 1);
        Run(0.5f);
        // Enter has to be held for about 3 s: 2.9 leaves the figures where they are, 3.1 goes on.
        HoldConfirm(2.9f);
        Run(1);
        Assert.Equal("FinalStatsScreen", Scenes.Current);
        HoldConfirm(3.1f);
        RunUntil("StartScreen", 2);

        Assert.Equal((0, cycle, isIronManOpen), (GameData.SaveGameData.level, GameData.SaveGameData.ngCounter, GameData.SaveGameData.ironManAvailable));
        Run(1);
        Press(Key.Enter);
        HoldConfirm(3.1f);
        RunUntil("StoryScreen", 2);
        Assert.Equal(isIronManOpen ? GameData.DifficultyLevel.IRON_MAN : GameData.DifficultyLevel.NEW_GAME_PLUS, GameData.SaveGameData.difficulty);
    }

    /// <summary>Whoever closes the window there has not lost his ending, nor won twice.</summary>
    [Theory]
    [InlineData("EndingReboot")]
    [InlineData("EpilogueScreen")]
    [InlineData("FinalStatsScreen")]
    public void A_complete_run_goes_on_where_one_stopped(string scene)
    {
        var run = GameData.SaveGameData;
        (run.level, run.ending) = (11, GameData.Ending.REBOOT);
        LevelFlow.ChooseNextLevel(run);
        // The state saved here is the same for the three scenes, so only having entered the scene
        // can bring the player back to it.
        SaveManager.SaveGame();
        Scenes.Load(scene);
        Run(1);
        Scenes.Load("StartScreen");
        Run(1);
        Press(Key.Enter);
        RunUntil(scene, 2);
        // The cycle is counted once, though the ending is entered twice.
        Assert.Equal(1, GameData.SaveGameData.ngCounter);
    }

    [Fact]
    public void The_volunteer_is_shot_off_his_feet_and_only_his_own_cat_stays()
    {
        GameData.SaveGameData.gameplayModifiers.Add("StrayCat");
        Scenes.Load("EndingReboot");
        Run(37.9f);
        Transform volunteer = Scenes.Find("Volunteer")!.Transform, cat = Scenes.Find("StrayCat")!.Transform;
        // Kept as a number, because volunteer is the live transform and will have moved.
        float stood = volunteer.Position.Z;
        Run(2);
        Assert.InRange(stood - volunteer.Position.Z, 2, 6);
        Run(10);
        Assert.InRange(Vector3.Distance(volunteer.Position, cat.Position), 2, 8);

        GameData.SaveGameData.gameplayModifiers.Clear();
        Scenes.Load("EndingReboot");
        Run(1);
        Assert.Null(Scenes.Find("StrayCat"));
    }

    [Fact]
    public void Instruments_count_on_past_a_day()
    {
        // The numbers are thousandths of an arc second: 30252 is 8 × 3600 + 24 × 60 + 12, and
        // 627026 is 174 × 3600 + 10 × 60 + 26.
        Assert.Equal(("8°24'12\"N", "174°10'26\"E"), (EndingDestruction.NumberToCoords(30252000, latitude: true), EndingDestruction.NumberToCoords(627026000, latitude: false)));
        // 128453 s are 35 × 3600 + 40 × 60 + 53, so the hours go on beyond 24 instead of starting
        // again at 0.
        Assert.Equal(("35:40:53.000", "35:40:53.100", "00:00:01.5"), (
            EndingDestruction.MillisecondsToMilitaryTime(128453000), EndingDestruction.MillisecondsToMilitaryTime(128453100), EndingDestruction.MillisecondsToMilitaryTime(1005)));
    }
}
