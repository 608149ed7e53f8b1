/*
 * Plays a timed change on a component through hand-driven frames and checks that the values shown
 * begin at 0, end at exactly 1 and stay within that range.
 */
namespace Drossen.Tests;

[Collection("one game at a time")]
public class ChangeTests
{
    [Theory]
    [InlineData(1, 0.1f)]
    [InlineData(0.01f, 0.1f)]
    [InlineData(0, 0.02f)]
    public void A_change_always_reaches_its_end(float seconds, float frame)
    {
        Loop.Reset();
        var shown = new List<float>();
        new SceneObject("Lamp").Add<Lamp>().Shine(seconds, shown.Add);
        // Twenty frames of 0.1 s make about 2 s, twice what the longest change needs.
        for (int i = 0; i < 20; i++)
            Loop.Frame(frame);
        Assert.Equal((0, 1), (shown[0], shown[^1]));
        Assert.All(shown, t => Assert.InRange(t, 0, 1));
    }

    private sealed class Lamp : Component
    {
        internal void Shine(float seconds, Action<float> show) => Run(Change.Over(seconds, show));
    }
}
