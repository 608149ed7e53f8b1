/*
 * Pins down how GameEvent treats a list of handlers that changes: during a call, when components
 * are destroyed and when their scene goes.
 */
namespace Drossen.Tests.Engine;

[Collection("one game at a time")]
public class GameEventTests
{
    [Fact]
    public void A_call_reaches_the_handlers_that_were_there_when_it_began_in_their_order()
    {
        var happened = new GameEvent<int>();
        string log = "";
        void Late(int n) => log += $"late{n} ";
        void Leaver(int n)
        {
            log += $"leaver{n} ";
            happened.Remove(Leaver);
            happened.Add(Late);
            // The call within the call sees the changed list, without Leaver and with Late. The
            // outer one then carries on with the list it began with, so no "late1" appears. The
            // handler that throws stops neither.
            if (n == 1)
                happened.Dispatch(2);
        }
        happened.Add(Leaver);
        happened.Add(n => log += $"second{n} ");
        happened.Add(_ => throw new InvalidOperationException("expected"));
        happened.Add(n => log += $"last{n} ");
        happened.Dispatch(1);
        Assert.Equal("leaver1 second2 last2 late2 second1 last1 ", log);
    }

    [Fact]
    public void Handlers_of_destroyed_components_are_dropped()
    {
        Loop.Reset();
        var happened = new GameEvent();
        for (int i = 0; i < 100; i++)
        {
            var listener = new SceneObject("listener").Add<Listener>();
            happened.Add(listener.Hear);
            listener.Object.Destroy();
            Loop.Frame(0.02f);
        }
        happened.Dispatch();
        // A few dead handlers may linger in the list, but a hundred must not pile up, and calling
        // one would fail the test.
        Assert.InRange(happened.Count, 0, 8);
    }

    [Fact]
    public void A_scene_that_goes_takes_its_handlers_along()
    {
        Loop.Reset();
        Scenes.Register("next", () => { });
        var happened = new GameEvent();
        happened.Add(new SceneObject("listener").Add<Listener>().Hear);
        Scenes.Load("next");
        Loop.Frame(0.02f);
        // Here nothing may linger: the count is zero without a further call.
        Assert.Equal(0, happened.Count);
    }

    private sealed class Listener : Component
    {
        internal void Hear() => Assert.Fail("It is gone.");
    }
}
