/*
 * Sets down when hooks, routines, destruction and scene changes happen within Loop.Frame.
 * Components such as Spy and Teller write each hook into the shared list _seen, and Seen returns
 * it as one string and empties it, so a test compares only what happened since the last call. The
 * constructor resets the loop and the list, which puts Time.Frame back to 0. A bare call of Seen
 * in a test throws away the hooks of the set-up.
 */
namespace Drossen.Tests.Engine;

/// <summary>The contract that all components lean on.</summary>
[Collection("one game at a time")]
public class ObjectTests : IDisposable
{
    private static readonly List<string> _seen = [];

    public ObjectTests()
    {
        Loop.Reset();
        _seen.Clear();
    }

    public void Dispose() => Loop.Reset();

    private class Spy : Component
    {
        internal string _name = "?";
        internal Action? _onCreate;

        protected override void OnCreate()
        {
            _seen.Add(_name + " create");
            _onCreate?.Invoke();
        }

        protected override void OnEnable() => _seen.Add(_name + " enable");
        protected override void OnStart() => _seen.Add(_name + " start");
        protected override void OnFrame() => _seen.Add(_name + " frame");
        protected override void OnDisable() => _seen.Add(_name + " disable");
        protected override void OnDestroy() => _seen.Add(_name + " destroy");
    }

    [HookOrder(-1)]
    private sealed class EarlySpy : Spy;

    /// <summary>
    /// On an active object the hooks of creation run inside Add, before the name is set, and are
    /// logged under "?". Tests therefore drop them with Seen or look only at later hooks.
    /// </summary>
    private static Spy Make(string name, SceneObject? parent = null)
    {
        var spy = (parent?.AddChild(name) ?? new SceneObject(name)).Add<Spy>();
        spy._name = name;
        return spy;
    }

    private static string Seen()
    {
        string all = string.Join(", ", _seen);
        _seen.Clear();
        return all;
    }

    private static void Build(SceneObject o)
    {
        o.Add<Spy>()._name = "parent";
        var child = o.AddChild("child");
        child.Add<Spy>()._name = "child";
        var hidden = o.AddChild("hidden");
        // Hidden before the component is added, so its OnCreate waits until the object is first
        // activated.
        hidden.Active = false;
        hidden.Add<Spy>()._name = "hidden";
    }

    [Fact]
    public void A_template_comes_back_created_and_enabled_and_starts_before_its_first_frame()
    {
        Templates.Register("Test/Family", Build);
        var family = Templates.Create("Test/Family")!;
        // The names are right although Build sets them after Add: a template holds back its hooks
        // until all is built, then runs every creation before the first enabling.
        Assert.Equal("parent create, child create, parent enable, child enable", Seen());
        Loop.Frame(0.02f);
        Assert.Equal("parent start, child start, parent frame, child frame", Seen());
        family.Child("hidden")!.Active = true;
        Assert.Equal("hidden create, hidden enable", Seen());
    }

    [Fact]
    public void A_parent_that_hides_a_child_at_creation_puts_off_the_childs_own()
    {
        Templates.Register("Test/Hiding", o =>
        {
            Build(o);
            // Still in time, as no hook runs until the builder returns. The child is hidden before
            // its turn comes and is not even created.
            o.Get<Spy>()!._onCreate = () => o.Child("child")!.Active = false;
        });
        Templates.Create("Test/Hiding");
        Assert.Equal("parent create, parent enable", Seen());
    }

    [Fact]
    public void What_is_activated_during_a_frame_gets_its_first_frame_hook_in_the_next()
    {
        var opener = new SceneObject("opener").Add<Caller>();
        var view = Make("view");
        view.Object.Active = false;
        opener._call = () => view.Object.Active = true;
        // Drops the creation, enabling and disabling of view, which leaves only the second
        // enabling to be seen.
        Seen();
        Loop.Frame(0.02f);
        Assert.Equal("view enable", Seen());
        Loop.Frame(0.02f);
        Assert.Equal("view start, view frame", Seen());
    }

    private sealed class Caller : Component
    {
        internal Action? _call;
        protected override void OnFrame() => _call?.Invoke();
    }

    [Fact]
    public void Deactivating_ends_routines_for_good_and_disabling_a_component_ends_none()
    {
        var parent = new SceneObject("parent");
        var child = Make("child", parent);
        int count = 0;
        IEnumerator<Wait> Counting()
        {
            while (true)
            {
                count++;
                yield return Wait.Frame;
            }
        }
        // Run goes at once to the first wait, so count is 1 already; the frame below makes it 2
        // though the component is disabled.
        child.Run(Counting());
        child.Enabled = false;
        Loop.Frame(0.02f);
        Assert.Equal(2, count);
        parent.Active = false;
        // On an inactive object Run returns a routine that has ended, and its body never begins,
        // or count would be 3 below.
        Assert.True(child.Run(Counting()).HasEnded);
        parent.Active = true;
        Loop.Frame(0.02f);
        Assert.Equal(2, count);
    }

    [Fact]
    public void What_is_destroyed_works_to_the_end_of_the_frame_and_then_reads_as_none()
    {
        var spy = Make("spy");
        object reference = spy;
        Seen();
        spy.Object.Destroy();
        Assert.True(IsAlive(reference));
        Assert.Same(spy.Object, spy.Object.Transform is not null ? spy.Object : null);
        Assert.Null(Scenes.First<Spy>());       // look-ups by type skip it already
        Loop.Frame(0.02f);
        // Destroy only marks the object: its start and frame hooks still run, and the end comes
        // when the frame does.
        Assert.Equal("spy start, spy frame, spy disable, spy destroy", Seen());
        Assert.False(IsAlive(reference));
    }

    [Fact]
    public void Hooks_run_in_the_order_of_creation_unless_a_class_asks_for_an_earlier_place()
    {
        Make("first");
        Make("second");
        new SceneObject("early").Add<EarlySpy>()._name = "early";
        // This frame uses up the start hooks, so the next shows frame hooks alone.
        Loop.Frame(0.02f);
        Seen();
        Loop.Frame(0.02f);
        Assert.Equal("early frame, first frame, second frame", Seen());
    }

    [Fact]
    public void Waits_end_on_the_first_frame_at_or_past_their_time_and_carry_nothing_over()
    {
        List<long> frames = [];
        var owner = Make("owner");
        IEnumerator<Wait> Steps()
        {
            foreach (var wait in new[] { Wait.Seconds(0), Wait.Seconds(0.05f), Wait.Frame, Wait.RealSeconds(0.04f), Wait.EndOfFrame, Wait.EndOfFrame })
            {
                frames.Add(Time.Frame);
                yield return wait;
            }
            frames.Add(Time.Frame);
        }
        owner.Run(Steps());
        for (int i = 0; i < 12; i++)
            Loop.Frame(0.02f);
        // Frame n is at n * 0.02 seconds. The wait of 0.05 begins at 0.02 and is due at 0.07, so
        // it ends in frame 4 at 0.08, and the 0.01 too much is not taken off the next. The first
        // EndOfFrame ends within frame 7, the second only at the end of frame 8.
        Assert.Equal([0, 1, 4, 5, 7, 7, 8], frames);
    }

    /// <summary>They cost no frame of their own, and end with it.</summary>
    [Fact]
    public void A_routine_waits_for_others_within_it()
    {
        var owner = Make("owner");
        string log = "";
        IEnumerator<Wait> Say(string word)
        {
            log += word;
            yield return Wait.Frame;
            log += word;
        }
        IEnumerator<Wait> Twice()
        {
            yield return Wait.For(Say("a"));
            yield return Wait.For(Say("b"));
        }
        IEnumerator<Wait> Steps()
        {
            yield return Wait.For(Twice());
            log += "|";
            yield return Wait.For(Say("c"));
        }
        var routine = owner.Run(Steps());
        Loop.Frame(0.02f);
        // When the first Say ends, Twice goes on in the same frame and "b" is written at once. In
        // the next frame "b", "|" and "c" follow each other likewise.
        Assert.Equal("aab", log);
        Loop.Frame(0.02f);
        Assert.Equal("aabb|c", log);
        // Stopping the outer routine also ends the one it waits for, so no second "c" comes.
        owner.Stop(routine);
        Loop.Frame(0.02f);
        Assert.Equal("aabb|c", log);
    }

    [Fact]
    public void A_routine_that_stops_itself_runs_on_to_its_next_wait()
    {
        var owner = Make("owner");
        string log = "";
        IEnumerator<Wait> Steps()
        {
            yield return Wait.Frame;
            // StopAll cannot break off code that is running; it only keeps the routine from being
            // resumed after its next wait.
            owner.StopAll();
            log += "after";
            yield return Wait.Frame;
            log += "never";
        }
        owner.Run(Steps());
        for (int i = 0; i < 4; i++)
            Loop.Frame(0.02f);
        Assert.Equal("after", log);
    }

    [Fact]
    public void A_frame_has_its_order_and_a_long_one_counts_as_a_tenth_of_a_second()
    {
        Scenes.Register("TestScene", () => _seen.Add("scene"));
        var all = new SceneObject("all").Add<Teller>();
        IEnumerator<Wait> Steps(string name, Wait wait)
        {
            yield return wait;
            _seen.Add(name);
        }
        Loop.Frame(0);
        all.Run(Steps("end of frame", Wait.EndOfFrame));
        all.Run(Steps("first routine", Wait.Frame));
        all.Run(Steps("step routine", Wait.Physics));
        all.Run(Steps("second routine", Wait.Seconds(0)));
        Seen();
        Scenes.Load("TestScene");
        Loop.Frame(0.02f);
        // Routines are resumed in the order they were started, but only within their own place in
        // the frame: "end of frame" was started first and still comes after the late hook. The
        // scene asked for before the frame is built last, once the old objects are gone.
        Assert.Equal("step, step routine, frame, first routine, second routine, late, end of frame, destroy, scene", Seen());
        Loop.Frame(3);
        Assert.Equal(0.1f, Time.Delta);
    }

    private sealed class Teller : Component
    {
        protected override void OnPhysics() => _seen.Add("step");
        protected override void OnFrame() => _seen.Add("frame");
        protected override void OnLateFrame() => _seen.Add("late");
        protected override void OnDestroy() => _seen.Add("destroy");
    }

    [Fact]
    public void A_routine_that_starts_itself_anew_neither_nests_nor_leaks()
    {
        var owner = Make("owner");
        int count = 0;
        IEnumerator<Wait> Again()
        {
            yield return Wait.Frame;
            // The new routine runs to its first wait and returns, and the old one then ends. Were
            // they nested, 20,000 rounds would deepen the stack each time; were the ended ones
            // kept, RoutineCount would grow.
            if (++count < 20_000)
                owner.Run(Again());
        }
        owner.Run(Again());
        while (count < 20_000)
        {
            Loop.Frame(0.001f);
            Assert.InRange(owner.Object.RoutineCount, 0, 1);
        }
    }

    [Theory]
    [InlineData(1f, 50, 0.02f)]
    [InlineData(0.1f, 50, 0.002f)]
    [InlineData(0f, 0, 0f)]
    public void Fifty_physics_steps_a_real_second_at_any_scale_but_0(float scale, int steps, float length)
    {
        var counter = new SceneObject("counter").Add<StepCounter>();
        Time.Scale = scale;
        Loop.Frame(0);
        for (int i = 0; i < 60; i++)
            Loop.Frame(1 / 60f);
        // One step fewer is allowed, since sixty times 1/60 may add up to slightly less than a
        // second. The scale shortens the step, 0.02 * 0.1 = 0.002, and leaves the number of steps
        // alone, except that at 0 there are none.
        Assert.InRange(counter._steps, steps - 1, steps);
        Assert.Equal(length, Time.Step, 6);
    }

    private sealed class StepCounter : Component
    {
        internal int _steps;
        protected override void OnPhysics() => _steps++;
    }

    [Fact]
    public void A_new_scene_replaces_all_but_kept_roots()
    {
        Scenes.Register("TestScene", () => new SceneObject("new").Add<Spy>()._name = "new");
        Make("old");
        Make("kept").Object.Keep();
        Seen();
        Scenes.Load("TestScene");
        Loop.Frame(0.02f);
        // Load waits for the end of the frame, so both old objects still get their hooks. The kept
        // one is neither disabled nor created again, and "new" bears its name already at creation,
        // as in a template.
        Assert.Equal("old start, kept start, old frame, kept frame, old disable, old destroy, new create, new enable", Seen());
        Assert.Equal(["kept", "new"], Scenes.Roots.Select(o => o.Name));
    }

    [Fact]
    public void Quarter_turns_stay_exact_and_a_new_parent_keeps_the_place()
    {
        var part = new SceneObject("part");
        var floor = part.AddChild("floor");
        floor.Transform.LocalAngles = new(270, 0, 0);
        for (int turn = 0; turn < 4; turn++)
        {
            // Compared without tolerance: 0, 90, 180 and 270 must come out exact, however often
            // the part was turned.
            Assert.Equal(turn * 90, part.Transform.Angles.Y);
            part.Transform.TurnAround(new(10, 0, 3), Vector3.UnitY, 90);
        }
        part.Transform.Angles = new(0, 90, 0);
        part.Transform.Position = new(5, 0, 0);
        var loose = new SceneObject("loose");
        loose.Transform.Position = new(1, 2, 3);
        loose.SetParent(part);
        // SetParent has to work out a new local place, since the parent is both moved and turned.
        Assert.True(Vector3.Distance(new(1, 2, 3), loose.Transform.Position) < 1e-4f);
        // A quarter turn about Y brings the Z axis onto X, so the point lies at 5 + 1 = 6.
        Assert.True(Vector3.Distance(new(6, 0, 0), part.Transform.ToWorld(Vector3.UnitZ)) < 1e-4f);
    }
}
