/*
 * Lets the robot solve the puzzles and terminals and find its way out of the report screen. Solve
 * starts an interaction and then alternates one act of the robot with one frame, until no overview
 * is open or a minute of game time is over. It reports no failure itself, so each caller checks
 * the result.
 */
using Drossen.Workbench;

namespace Drossen.Tests;

/// <summary>Whatever stands in the way of an objective can be solved by keys alone, so the robot does it.</summary>
[Collection("one game at a time")]
public class RobotPuzzleTests : PuzzleFixture
{
    private static void Solve(AbstractInteractable thing)
    {
        var robot = new Robot();
        // A key pressed first marks the keyboard as the device in use, which decides whether a
        // terminal is typed at.
        Press(Key.W);
        thing.StartInteracting(default);
        for (float seconds = 60; seconds > 0 && GameData.CurrentOverview != null; seconds -= 1 / 60f)
        {
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
        }
        // Keys still held would reach into the next puzzle.
        robot.ReleaseAll();
    }

    [Fact]
    public void Levers_riddles_and_codes()
    {
        var (levers, riddle, pad) = (Scenes.First<FlushControlRoomConsole>()!, Scenes.First<SpaceCenterWarehouseSwitch>()!, Scenes.First<WallNumericPad>()!);
        // The code is made known beforehand, so the robot need not find the document.
        GameData.NumericPadCodes.Add(pad.FinalCode);
        foreach (BaseSwitch thing in new BaseSwitch[] { levers, riddle, pad })
        {
            Solve(thing);
            Assert.True(thing.Disabled, thing.Object.Name);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Terminals_typed_at_or_not(bool isSimple)
    {
        // The modifier must be set before the terminal is used, because the kind of view is chosen
        // then.
        if (isSimple)
            GameData.SaveGameData.gameplayModifiers.Add("NoInteractiveTerminals");
        List<string> told = [];
        EventManager.OnConsoleViewActionSuccess.Add((action, value) => told.Add($"{action} {value}"));
        Level9.InspectedGeneratorsPortNumbers.AddRange(["3737", "5252", "1414"]);
        Solve(Scenes.First<TransportCenterConsole>()!);
        Solve(Scenes.First<SSLWCenterAngledConsole>()!);
        // Both kinds of view must report the same actions.
        Assert.Equal(["reset kq-617-25", "dirpower 100"], told);
    }

    /// <summary>It has aimed there last, and the row under a pointer has the focus.</summary>
    [Fact]
    public void The_way_on_from_the_report_with_the_pointer_on_the_shop()
    {
        Scenes.Load("BetweenLevelsScreen");
        Run(0.1f);
        var shop = Scenes.First<BetweenLevelsScreenMenu>()!._btnAbilities.Get<Element>()!.Rect;
        // The pointer rests on the shop button and draws the focus there; the robot must still
        // reach the way on within five seconds.
        Input.MoveMouse((shop.Min + shop.Max) / 2);
        var robot = new Robot();
        for (float seconds = 5; seconds > 0 && Scenes.Current == "BetweenLevelsScreen"; seconds -= 1 / 60f)
        {
            robot.Act(1 / 60f);
            Loop.Frame(1 / 60f);
        }
        robot.ReleaseAll();
        Assert.NotEqual("BetweenLevelsScreen", Scenes.Current);
    }
}
