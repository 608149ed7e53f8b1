namespace Engine;

/// What the player does, the same all through a frame. It comes from events alone, so a test or a robot is as good as a person.
public static class Input
{
    /// The kind that was used last; a resting stick or a trembling mouse does not count.
    public static Controller LastController { get; private set; }
    public static bool HasGamepad { get; private set; }
    public static GameEvent<Controller> Connected { get; } = new();
    public static GameEvent<Controller> Disconnected { get; } = new();

    /// In this frame for the first time.
    public static bool Pressed(string action) => false;
    public static bool Held(string action) => false;
    /// In this frame for the first time.
    public static bool Released(string action) => false;
    /// From -1 to 1, not smoothed.
    public static float Axis(string action) => 0;
    /// The same, but several steps of the wheel in one frame add up.
    public static float RawAxis(string action) => 0;

    /// The pointer in pixels of the window; y grows upward.
    public static Vector2 Mouse { get; private set; }
    /// Since the last frame.
    public static Vector2 MouseMoved { get; private set; }
    public static bool MousePressed(Key button) => false;
    public static bool MouseHeld(Key button) => false;

    /// For typed lines: the keys that went down in this frame, in order, with repeats.
    public static ReadOnlySpan<KeyPress> Keys => default;
    /// The same as text, in small letters.
    public static string Typed => "";

    /// Motor 0 is the strong one, 1 the light one; level from 0 to 1.
    public static void Vibrate(int motor, float level, float seconds) { }

    /// As the player's own keyboard or gamepad has it.
    public static string Label(Key key) => key.ToString();

    /// An event of a device: 1 down, 0 up, or where the axis stands; for the wheel, its steps.
    public static void Set(Key key, float value) { }
    /// A key went down, or repeats itself, on the player's own layout.
    public static void Type(KeyPress press) { }
    /// The pointer is here now.
    public static void MoveMouse(Vector2 pixel) { }
    /// A gamepad has come or gone.
    public static void SetGamepad(bool connected) { }
}
