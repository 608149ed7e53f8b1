/*
 * Loads a small animation script from a temporary folder and steps an Animator through it,
 * checking the events it raises, the state it reaches and how it moves objects and bones. Make
 * puts an Animator and an Ear on one object; events of a clip arrive at the Ear's methods of the
 * same name, and Play returns those heard during the given frames. Loaded animations and the log's
 * listeners are shared with other tests, so the constructor replaces and subscribes, and Dispose
 * undoes both.
 */
namespace Drossen.Tests.Engine;

/// <summary>What fights hang on: events arrive once, in order, to the end of a blow, and never after death.</summary>
[Collection("one game at a time")]
public class AnimationTests : IDisposable
{
    private readonly string _folder = Directory.CreateTempSubdirectory().FullName;
    private readonly List<string> _errors = [];

    public AnimationTests()
    {
        Loop.Reset();
        Log.Written += Note;
        // A row of a clip starts with its time and may end with events: ".4 arm 0 Spent Over"
        // raises two of them at 0.4 s, the end of blow. Tests count on these times, so changing
        // one changes the expected strings below.
        File.WriteAllText(Path.Combine(_folder, "test.txt"), """
            controller base
            state dead   when dead final
            state walk   when walking rate pace
            state idle
            layer top adds
            state hit    on hit
            clip dead 1
            0 Dead
            clip walk .5 loop halves forward=4
            0 leg 20 Step
            clip idle 1 loop
            0 arm 4
            clip hit .2
            0 arm -10
            controller fighter like base
            state dodge  on dodge urgent
            state blow   on blow
            state lift   on lift until drop then drop
            state drop   follows
            clip blow .4
            0 arm 0 Swing
            .2 arm 90 Climax
            .4 arm 0 Spent Over
            clip dodge .2
            0 leg 0
            .2 leg 9 DodgeEnd
            clip lift .1 loop
            0 arm 0
            clip drop .1
            .1 arm 0 Dropped
            clip wave = blow flipped speed=2 Climax=Wave
            """);
        Animations.Load(_folder);
    }

    public void Dispose()
    {
        Log.Written -= Note;
        // The game's own animations go back in before the temporary folder is deleted, because
        // later tests use the same static store.
        Animations.Load(Path.Combine(Resources.Root, "content", "animations"));
        Directory.Delete(_folder, true);
        Loop.Reset();
    }

    private void Note(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            _errors.Add(text);
    }

    private sealed class Ear : Component
    {
        internal readonly List<string> _heard = [];
        /// <summary>
        /// Lets a test act in the middle of an event, while the Animator is still working through
        /// the frame.
        /// </summary>
        internal Action<string>? _onHear;

        private void Hear(string name)
        {
            _heard.Add(name);
            _onHear?.Invoke(name);
        }

        /// <summary>
        /// No code here calls these methods. They are reached by the event names in the script, so
        /// a rename has to be made in both places.
        /// </summary>
        private void Step() => Hear("Step");
        private void Swing() => Hear("Swing");
        private void Climax() => Hear("Climax");
        private void Spent() => Hear("Spent");
        private void Over() => Hear("Over");
        private void DodgeEnd() => Hear("DodgeEnd");
        private void Dropped() => Hear("Dropped");
        private void Dead() => Hear("Dead");
    }

    private static (Animator Animator, Ear Ear) Make(string controller = "fighter")
    {
        var o = new SceneObject("fighter");
        var animator = o.Add<Animator>();
        animator.Controller = controller;
        // The controller is set before this first frame, which has no length, so no time has
        // passed when a test takes over.
        Loop.Frame(0);
        return (animator, o.Add<Ear>());
    }

    private static string Play(Ear ear, params float[] frames)
    {
        ear._heard.Clear();
        foreach (float seconds in frames)
            Loop.Frame(seconds);
        return string.Join(" ", ear._heard);
    }

    [Fact]
    public void A_long_frame_fires_each_passed_event_once_and_in_order()
    {
        Animations.Get("base");       // reading one controller must not spoil the next
        var (animator, ear) = Make();
        // At tenfold speed a frame of 0.1 s covers 1 s of the clip, so the 0.4 s of blow and its
        // four events fall into one frame.
        animator.Speed = 10;
        animator.Trigger("blow");
        Assert.Equal("Swing Climax Spent Over", Play(ear, 0.1f, 0.1f));
    }

    [Fact]
    public void The_end_of_a_blow_comes_though_it_is_cut_off_and_a_hit_breaks_nothing()
    {
        var (animator, ear) = Make();
        animator.Trigger("blow");
        // hit belongs to the layer that adds, so blow runs on beneath it and reaches Climax at 0.2
        // s as usual.
        animator.Trigger("hit");
        Assert.Equal("Swing", Play(ear, 0.05f, 0.05f));
        animator.Trigger("hit");
        Assert.Equal("Climax", Play(ear, 0.05f, 0.05f, 0.05f));
        // dodge is urgent and cuts blow off before 0.4 s. Spent and Over still have to come, and
        // before the dodge's own end, or whoever waits for the end of a blow would wait forever.
        animator.Trigger("dodge");
        Assert.Equal("Spent Over DodgeEnd", Play(ear, 0.05f, 0.1f, 0.1f, 0.1f));
        Assert.Equal("idle", animator.State);
    }

    [Fact]
    public void Nothing_comes_after_death_until_the_object_is_activated_anew()
    {
        var (animator, ear) = Make();
        animator.Trigger("blow");
        // Death falls in the middle of Climax, so Spent and Over must be left out. The second half
        // of the condition keeps the flag set when the event Dead itself is heard; without it that
        // call would clear it.
        ear._onHear = name => animator.Set("dead", name == "Climax" || animator.GetFlag("dead"));
        Assert.Equal("Swing Climax Dead", Play(ear, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f, 0.1f));
        animator.Trigger("blow");
        animator.Trigger("dodge");
        Assert.Equal("", Play(ear, 0.1f, 0.1f, 0.1f));
        // Switching the object off and on clears the flag and returns to idle, after which a blow
        // works again.
        animator.Object.Active = false;
        animator.Object.Active = true;
        Assert.Equal(("idle", false), (animator.State, animator.GetFlag("dead")));
        Play(ear, 0.1f);
        animator.Trigger("blow");
        Assert.Equal("Swing", Play(ear, 0.1f));
    }

    [Fact]
    public void A_trigger_waits_for_the_blow_before_it_and_another_ends_a_loop()
    {
        var (animator, ear) = Make();
        animator.Trigger("blow");
        Play(ear, 0.1f);
        // lift is not urgent, so it waits until blow has raised its last events.
        animator.Trigger("lift");
        Assert.Equal("Climax Spent Over", Play(ear, 0.1f, 0.1f, 0.1f));
        Play(ear, 0.1f, 0.1f, 0.1f);
        Assert.Equal("lift", animator.State);
        // lift loops until this trigger, then passes to drop, whose end leads back to idle.
        animator.Trigger("drop");
        Assert.Equal("Dropped", Play(ear, 0.1f, 0.1f));
        Assert.Equal("idle", animator.State);
    }

    [Fact]
    public void Walking_steps_and_moves_by_its_number_and_stands_still_with_the_time()
    {
        var (animator, ear) = Make();
        var way = Vector3.Zero;
        animator.OnRootMotion += moved => way += moved;
        animator.Transform.Yaw = 90;
        animator.Set("walking", true);
        animator.Set("pace", 2f);
        // At pace 2 the three frames cover 0.6 s of a 0.5 s loop. With halves, steps fall at 0,
        // 0.25 and 0.5 s, which makes three. The way is 0.3 s * 2 * forward 4 = 2.4, along X
        // because of the yaw of 90.
        Assert.Equal("Step Step Step", Play(ear, 0.1f, 0.1f, 0.1f));
        Assert.Equal(2.4f, way.X, 3);
        Time.Scale = 0;
        Assert.Equal("", Play(ear, 0.1f, 0.1f, 0.1f));
        Assert.Equal(2.4f, way.X, 3);
    }

    [Fact]
    public void A_load_goes_with_its_bone_and_leads_it_when_the_animator_is_off()
    {
        var o = new SceneObject("man");
        o.Transform.Position = new(10, 0, 0);
        o.Add<Renderer>().Model = "body";
        var animator = o.Add<Animator>();
        var load = o.AddChild("load");
        animator.Bone("head").Carry(load);
        animator.Bone("hips").Shift = new(0, 1, 0);
        Loop.Frame(0.02f);
        Loop.Frame(0.02f);
        var model = Models.Get("body");
        var head = model.Bones[model.BoneNumber("head")].Place;
        // The load should sit at the head's resting place, moved by the object's 10 along X and
        // the hips' shift of 1 upwards.
        Assert.Equal(0, Vector3.Distance(head + new Vector3(10, 1, 0), load.Transform.Position), 3);
        animator.Enabled = false;
        load.Transform.Position += new Vector3(0, 0, 3);
        // Pose gives the bone's shift from its rest within the object: 1 up from the hips and 3
        // along Z from the load. The object's own 10 does not appear in it.
        Assert.Equal(0, Vector3.Distance(new(0, 1, 3), animator.Pose(model)[model.BoneNumber("head")].Translation), 3);
    }

    [Theory]
    [InlineData("state jump on jump", "no clip jump")]
    [InlineData("clip jump 1\n0 leap", "no pose leap")]
    [InlineData("clip jump 1\n2 leg 4", "does not lie between")]
    [InlineData("stat jump", "is none of")]
    public void A_bad_line_is_named(string lines, string wrong)
    {
        File.WriteAllText(Path.Combine(_folder, "bad.txt"), $"controller bad\n{lines}\n");
        Animations.Load(_folder);
        Make("bad");
        // Loading and using the controller together may log one error, no more, and it has to name
        // the file.
        Assert.Contains("bad.txt:", Assert.Single(_errors));
        Assert.Contains(wrong, _errors[0]);
    }

    [Fact]
    public void Every_controller_of_the_game_can_be_read()
    {
        Animations.Load(Path.Combine(Resources.Root, "content", "animations"));
        Assert.NotEmpty(Animations.Names);
        // Faults may show on loading or on reading a controller; Note gathers both.
        foreach (string name in Animations.Names)
            Animations.Get(name);
        Assert.Empty(_errors);
    }
}
