/*
 * Feeds events of keys, sticks, mouse and typing into Input and checks what actions, axes, the
 * last controller and KeyCapture make of them. Events gather until Loop.Frame, so the helper Frame
 * sets them, runs one frame and spells the result with the letters p, h and r. Captures change the
 * bindings of _table in place, which is why tests read their outcome from there.
 */
namespace Drossen.Tests.Engine;

/// <summary>What components see of the keys, from events alone.</summary>
[Collection("one game at a time")]
public class InputTests : IDisposable
{
    /// <summary>
    /// Order matters: tests of captures pick entries 0, 1 and 4 by index.
    /// </summary>
    private readonly Binding[] _table =
    [
        new("Jump", Key.Space),
        new("Jump", Key.MouseLeft),
        new("Move", Key.A, negative: true),
        new("Move", Key.D),
        new("Back", Key.Escape),
        new("Jump", Key.RightTrigger),
        new("Move", Key.LeftStickX),
        new("Up", Key.LeftStickUp),
        new("Scroll", Key.Wheel),
    ];

    public InputTests()
    {
        Loop.Reset();
        OwnFolder.UseNew();
        Bindings.Define(_table);
    }

    public void Dispose()
    {
        // A test may have saved changed keys, so the folder is replaced before the default keys
        // are defined again.
        OwnFolder.UseNew();
        Bindings.Define(DefaultKeys.ALL);
        Loop.Reset();
    }

    /// <summary>What one frame sees of an action: pressed, held, released.</summary>
    private static string Frame(string action, params (Key Key, float Value)[] events)
    {
        foreach (var (key, value) in events)
            Input.Set(key, value);
        Loop.Frame(0.016f);
        return (Input.Pressed(action) ? "p" : "") + (Input.Held(action) ? "h" : "") + (Input.Released(action) ? "r" : "");
    }

    [Fact]
    public void Each_edge_is_seen_in_one_frame_and_a_tap_between_two_frames_is_not_lost()
    {
        Assert.Equal("ph", Frame("Jump", (Key.Space, 1)));
        Assert.Equal("h", Frame("Jump"));
        Assert.Equal("h", Frame("Jump", (Key.MouseLeft, 1), (Key.Space, 0)));       // the second key takes over
        Assert.Equal("r", Frame("Jump", (Key.MouseLeft, 0)));
        Assert.Equal("", Frame("Jump"));
        // Pressed and let go before the frame, the key still counts as held in it, and the release
        // follows a frame later.
        Assert.Equal("ph", Frame("Jump", (Key.Space, 1), (Key.Space, 0)));
        Assert.Equal("r", Frame("Jump"));
        // Input must work on while game time stands still, as in a pause.
        Time.Scale = 0;
        Assert.Equal("ph", Frame("Jump", (Key.RightTrigger, 0.6f)));
        // Pressing and letting go have different thresholds: 0.6 presses, 0.4 still holds and 0.3
        // releases.
        Assert.Equal("h", Frame("Jump", (Key.RightTrigger, 0.4f)));                 // a trembling finger does not fire twice
        Assert.Equal("r", Frame("Jump", (Key.RightTrigger, 0.3f)));
    }

    [Fact]
    public void Axes_add_up_keys_and_sticks_and_leave_out_the_dead_zone()
    {
        Frame("Move", (Key.A, 1));
        Assert.Equal(-1, Input.Axis("Move"));
        Frame("Move", (Key.D, 1));
        // A is still down, so -1 and 1 cancel out.
        Assert.Equal(0, Input.Axis("Move"));
        Frame("Move", (Key.D, 0), (Key.A, 0), (Key.LeftStickX, 0.15f), (Key.LeftStickY, -0.1f));
        Assert.Equal(0, Input.Axis("Move"));
        Assert.Equal("ph", Frame("Up", (Key.LeftStickX, 0.7f), (Key.LeftStickY, 0.7f)));
        // 0.7 each way has a length of 0.99 and counts as full tilt, so the axis gives 0.7071
        // instead of 0.7.
        Assert.Equal(MathF.Sqrt(0.5f), Input.Axis("Move"), 4);
        Assert.Equal("r", Frame("Up", (Key.LeftStickX, 0.8f)));                     // askew it is one button, not two
        Frame("Scroll", (Key.Wheel, 1), (Key.Wheel, 1));
        // Two notches in one frame add up in the raw value, while the axis stops at 1.
        Assert.Equal((1, 2), (Input.Axis("Scroll"), Input.RawAxis("Scroll")));
        Frame("Scroll");
        Assert.Equal(0, Input.Axis("Scroll"));
    }

    [Fact]
    public void The_last_controller_stays_through_drift_and_trembling()
    {
        Frame("Jump");
        Assert.Equal(Controller.None, Input.LastController);
        Frame("Jump", (Key.RightTrigger, 1));
        Assert.Equal(Controller.Gamepad, Input.LastController);
        for (int i = 0; i < 20; i++)
        {
            // Jitter of one unit is reported as movement but must not make the mouse the last
            // controller.
            Input.MoveMouse(new(i % 2, 0));
            Loop.Frame(0.016f);
        }
        Assert.Equal(Controller.Gamepad, Input.LastController);
        Assert.Equal(1, Input.MouseMoved.X);
        Input.MoveMouse(new(40, 0));
        // The mouse's 40 units count, and the stick's 0.3 in the same frame passes for drift.
        Frame("Jump", (Key.LeftStickX, 0.3f));
        Assert.Equal(Controller.Mouse, Input.LastController);
        Frame("Jump", (Key.A, 1));
        Assert.Equal(Controller.Keyboard, Input.LastController);
    }

    [Fact]
    public void Typed_keys_come_in_order_with_repeats()
    {
        Input.Type(new(Key.H));
        Input.Type(new(Key.Keypad1));
        Input.Type(new(Key.Enter));
        Input.Type(new(Key.Period, Repeats: true));
        Loop.Frame(0.016f);
        Assert.Equal([new(Key.H), new(Key.Keypad1), new(Key.Enter), new(Key.Period, true)], Input.Keys.ToArray());
        // Four keys give three characters, since Enter types none.
        Assert.Equal("h1.", Input.Typed);
        Loop.Frame(0.016f);
        Assert.Equal(0, Input.Keys.Length);
    }

    /// <summary>
    /// Add leaves Escape with both actions, Replace takes it from Back, and Cancel leaves both as
    /// they were.
    /// </summary>
    [Theory]
    [InlineData(Conflict.Add, Key.Escape, Key.Escape)]
    [InlineData(Conflict.Replace, Key.Escape, Key.None)]
    [InlineData(Conflict.Cancel, Key.Space, Key.Escape)]
    public void A_captured_key_that_has_another_action_asks_what_to_do(Conflict answer, Key jump, Key back)
    {
        var capture = new KeyCapture { OnConflict = _ => answer };
        capture.Start(_table[0]);
        // The binding being captured belongs to the keyboard, so a mouse button or gamepad button
        // does not end the wait.
        Frame("Jump", (Key.MouseRight, 1), (Key.South, 1));        // of other controllers
        Assert.True(capture.IsWaiting);
        Frame("Jump", (Key.Escape, 1));
        Assert.False(capture.IsWaiting);
        Assert.Equal((jump, back), (_table[0].Key, _table[4].Key));
    }

    [Fact]
    public void Captures_end_in_time_and_changed_keys_last_until_they_are_restored()
    {
        string log = "";
        var capture = new KeyCapture { OnCaptured = binding => log += binding.Key, OnCancelled = () => log += "cancelled ", Patience = 0.05f };
        capture.Start(_table[1]);
        // Six frames make 0.096 s, beyond the patience of 0.05 s, so this capture is cancelled.
        for (int i = 0; i < 6; i++)
            Loop.Frame(0.016f);
        capture.Start(_table[1]);
        Frame("Jump", (Key.MouseBack, 1));
        Assert.Equal("cancelled MouseBack", log);
        Bindings.Save();
        // Defining the table again has to bring back the saved keys, and Restore must still know
        // the key from before the capture.
        Bindings.Define(_table);
        Assert.Equal((Key.Space, Key.MouseBack), (_table[0].Key, _table[1].Key));
        Bindings.Restore(Controller.Mouse);
        Assert.Equal(Key.MouseLeft, _table[1].Key);
    }
}
