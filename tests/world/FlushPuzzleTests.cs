/*
 * Checks that the lever puzzle can be solved with any drawn values and that its solution is
 * reported only on closing. Solve counts from 0 to 255 and reads each bit as one lever, so 5 means
 * the first and the third; it takes the first set with the right sum and throws if there is none.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class FlushPuzzleTests : PuzzleFixture
{
    private readonly List<InGameOverview> _solved = [];

    public FlushPuzzleTests() => EventManager.OnPuzzleSolved.Add(_solved.Add);

    private static FlushPuzzleView View => FlushPuzzleView.Instance;

    private static void Open()
    {
        View.Show();
        Run(0.4f);
    }

    private static void Close()
    {
        Press(Key.Escape);
        Run(0.5f);
    }

    /// <summary>Any levers that add up to the pressure will do.</summary>
    private static List<FlushPuzzleSwitch> Solve() =>
        Enumerable.Range(0, 256).Select(set => View._switches.Where((_, i) => (set >> i & 1) > 0).ToList()).First(levers => levers.Sum(lever => lever.Value) == FlushPuzzleView.TARGET_VALUE);

    [Fact]
    public void It_can_be_solved_whatever_is_drawn()
    {
        for (int run = 0; run < 50; run++)
        {
            Assert.Equal(370, View._switches.Sum(lever => lever.Value));
            Assert.DoesNotContain("3 2 0", View._labelFinalValue.Text);
            Assert.InRange(Solve().Count, 1, 8);
            // The end of a game draws new values, which the next round checks.
            EventManager.OnGameOver.Dispatch();
            Run(0.02f);
        }
    }

    [Fact]
    public void The_room_learns_of_it_when_the_view_closes()
    {
        Open();
        // Two steps from the first lever lead to index 2.
        Press(Key.Right, Key.Right, Key.Space);
        Assert.True(View._switches[2].On);
        Close();
        Assert.Empty(_solved);
        Open();
        var right = Solve();
        // Only levers in the wrong position are clicked; the one left on above may have to go off.
        foreach (var lever in View._switches)
            if (lever.On != right.Contains(lever))
                Click(lever);
        Close();
        Assert.Equal([View], _solved);
        Assert.Equal("+ 3 2 0", View._labelFinalValue.Text);
    }
}
