/*
 * Tests the puzzle in which markers are shifted until a row of antennas stands in line. The first
 * test links bare markers, while the second plays the hall from its template, where console, view
 * and antennas depend on the steps of the same markers. The third sets the puzzle up many times
 * for a player who already knows it.
 */
using Drossen.Content;
using Drossen.Workbench;

namespace Drossen.Tests;

[Collection("one game at a time")]
public class AntennaHallTests : GameFixture
{
    /// <summary>
    /// Runs whole frames; a rest shorter than a frame still costs one.
    /// </summary>
    private static void Run(float seconds)
    {
        for (; seconds > 0; seconds -= 1 / 60f)
            Loop.Frame(1 / 60f);
    }

    /// <summary>
    /// The steps are factor and direction in which the related marker follows: 2 moves it two steps
    /// for one, -1 one step the other way.
    /// </summary>
    private static AntennasAlignmentPuzzleMarker Marker(AntennasAlignmentPuzzleMarker? related = null, int steps = 0)
    {
        var marker = new SceneObject("Marker").Add<AntennasAlignmentPuzzleMarker>();
        (marker._relatedMarker, marker._relatedMarkerSteps) = (related, steps);
        return marker;
    }

    [Fact]
    public void A_marker_moves_those_that_hang_on_it_until_it_can_move_no_farther()
    {
        var last = Marker();
        var second = Marker(last, -1);
        var first = Marker(second, 2);
        // One step moves second by 2 and, through it, last by -2.
        first.Move(1);
        Assert.Equal((1, 2, -2), (first.Step, second.Step, last.Step));
        // Steps end at 4 and -4: first gets from 1 to 4 though 9 were asked for, and the others
        // stop at their own ends.
        first.Move(9);
        Assert.Equal((4, 4, -4), (first.Step, second.Step, last.Step));
        // The link works in one direction, so last moves alone.
        last.Move(3);
        Assert.Equal((4, 4, -1), (first.Step, second.Step, last.Step));
    }

    [Fact]
    public void The_antennas_follow_the_puzzle_and_complete_the_objective_once_they_stand_in_line()
    {
        Contents.Register();
        LevelStage.Prepare("Level1");
        _ = PlayerMain.Instance;
        var room = Templates.Create("Levels/Level1/Level1AntennaHall")!;
        EventManager.OnLevelStart.Dispatch();
        Run(0.1f);
        var antennas = room.Get<Level1AlignementPuzzleRoom>()!._antennas;
        var view = AntennasAlignmentPuzzleView.Instance;
        var console = room.GetBelow<AntennasAlignmentConsole>()!;
        float[] Places() => [.. antennas.Select(antenna => antenna.Transform.LocalPosition.Z)];
        // One step is 2.5 units along Z with the sign turned: step 2 puts an antenna at -5.
        Assert.Equal(view._columns.Select(column => column.Marker.Step * -2.5f), Places());
        Assert.Contains(Places(), place => place != 0);
        Assert.Equal(antennas.OrderBy(antenna => antenna.Transform.LocalPosition.X), antennas);

        // Bringing one column to 0 may push another that hangs on it away from 0, so the search
        // starts again after each move until it finds none.
        while (view._columns.Find(column => column.Marker.Step != 0) is { } column)
            column.Marker.Move(-column.Marker.Step);
        console.StartInteracting(default);
        AntennasAlignmentPuzzleMarker above = view._columns[1].Marker, below = view._columns[5].Marker;
        // Shifts of +1 and -1 must add up to a misalignment of 2 and a fraction, not cancel each
        // other out.
        above.Move(1);
        below.Move(-1);
        Run(0.1f);
        Assert.StartsWith("2.", view._misalignmentValue.Text);
        above.Move(-1);
        below.Move(1);
        Run(0.1f);
        Assert.Equal("0.0", view._misalignmentValue.Text);
        Run(3);
        // Using the console while the antennas still travel opens no view, and the objective stays
        // open until they have arrived.
        console.StartInteracting(default);
        Run(1);
        Assert.False(view.Shown);       // it says that they are on their way
        Assert.Empty(GameData.ObjectivesIds);
        Run(5);
        Assert.True(console.Disabled);
        Assert.Equal(["AlignAntennasArray"], GameData.ObjectivesIds);
        Assert.All(Places(), place => Assert.Equal(0, place));
    }

    [Fact]
    public void Where_a_volunteer_had_them_in_line_the_next_one_misses_one_step()
    {
        Contents.Register();
        LevelStage.Prepare("Level1");
        var view = AntennasAlignmentPuzzleView.Instance;
        GameData.Learn(view.Object.Name);
        // One good draw proves little, so the puzzle is set up 20 times.
        for (int i = 0; i < 20; i++)
        {
            view.Init();
            Assert.Contains(view._columns, column => column.Marker.Step != 0);
            // Some column must be a single step too high: moving it by -1, with what hangs on it,
            // puts the whole row in line. The predicate works on the live markers and therefore
            // moves it back.
            Assert.Contains(view._columns, column =>
            {
                column.Marker.Move(-1);
                bool isAligned = view._columns.TrueForAll(other => other.Marker.Step == 0);
                column.Marker.Move(1);
                return isAligned;
            });
        }
    }
}
