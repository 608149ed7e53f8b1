using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The player's input, constant during a frame. It is built from events, so that tests and the robot can play by sending the same ones.</summary>
public static class Input
{
    /// <summary>An axis counts as pressed from the first value on, until it falls below the second.</summary>
    private const float PRESSED = 0.5f, STILL_PRESSED = 0.35f;
    private const float DEAD_ZONE = 0.2f, FULL_TILT = 0.95f;
    /// <summary>Pixels within a short while that show a hand on the mouse.</summary>
    private const float MOUSE_USED = 12;

    /// <summary>How the devices stand, their strongest value since the last frame, and what this frame sees: a tap between two frames counts.</summary>
    private static readonly float[] _now = new float[KeyKinds.COUNT], _peak = new float[KeyKinds.COUNT], _value = new float[KeyKinds.COUNT];
    private static bool[] _held = new bool[KeyKinds.COUNT], _heldBefore = new bool[KeyKinds.COUNT];
    /// <summary>Keys pressed while `Miss` was in force, and those of them that `MakeUp` repeats.</summary>
    private static readonly bool[] _missed = new bool[KeyKinds.COUNT], _returns = new bool[KeyKinds.COUNT];
    private static bool _isMissing;
    private static List<KeyPress> _keys = [], _nextKeys = [];
    private static Vector2 _nextMouse, _nextMove;
    private static float _mouseTravel;
    private static bool _nextHasGamepad, _isAway, _hasLeft;

    /// <summary>The kind that was used last; a resting stick or a trembling mouse does not count.</summary>
    public static Controller LastController { get; private set; }
    public static bool HasGamepad { get; private set; }
    public static GameEvent<Controller> Connected { get; } = new();
    public static GameEvent<Controller> Disconnected { get; } = new();
    /// <summary>The player is in another window, or was there since the last frame.</summary>
    public static bool IsAway { get; private set; }

    /// <summary>In this frame for the first time.</summary>
    public static bool Pressed(string action) => IsAny(_held, action) && !IsAny(_heldBefore, action);
    public static bool Held(string action) => IsAny(_held, action);
    /// <summary>No longer, since this frame.</summary>
    public static bool Released(string action) => !IsAny(_held, action) && IsAny(_heldBefore, action);

    /// <summary>From -1 to 1, not smoothed.</summary>
    public static float Axis(string action) => Math.Clamp(RawAxis(action), -1, 1);

    /// <summary>The same, but several steps of the wheel in one frame add up.</summary>
    public static float RawAxis(string action)
    {
        float sum = 0;
        foreach (var binding in Bindings.Of(action))
            sum += binding.IsNegative ? -_value[(int)binding.Key] : _value[(int)binding.Key];
        return sum;
    }

    private static bool IsAny(bool[] held, string action)
    {
        foreach (var binding in Bindings.Of(action))
            if (held[(int)binding.Key])
                return true;
        return false;
    }

    /// <summary>The pointer in pixels of the window; y grows upward.</summary>
    public static Vector2 Mouse { get; private set; }
    /// <summary>Since the last frame.</summary>
    public static Vector2 MouseMoved { get; private set; }
    public static bool MousePressed(Key button) => IsNew(button);

    /// <summary>The press of one key counts as that of another in this frame.</summary>
    public static void Swap(Key pressed, Key meant)
    {
        _heldBefore[(int)pressed] = true;
        (_heldBefore[(int)meant], _held[(int)meant]) = (false, true);
    }

    /// <summary>From the next frame on presses are ignored, but remembered for `MakeUp`.</summary>
    public static void Miss()
    {
        Array.Clear(_missed);
        _isMissing = true;
    }

    /// <summary>Ends `Miss`. Those of these actions that were pressed meanwhile count as pressed in the next frame.</summary>
    public static void MakeUp(params ReadOnlySpan<string> actions)
    {
        _isMissing = false;
        foreach (string action in actions)
            foreach (var binding in Bindings.Of(action))
                _returns[(int)binding.Key] |= _missed[(int)binding.Key];
        Array.Clear(_missed);
    }

    /// <summary>The action no longer counts as pressed for the rest of this frame.</summary>
    public static void Take(string action)
    {
        foreach (var binding in Bindings.Of(action))
            _heldBefore[(int)binding.Key] |= _held[(int)binding.Key];
    }

    internal static bool IsNew(Key key) => _held[(int)key] && !_heldBefore[(int)key];

    internal static bool IsTilted(Key key) => key.IsWholeAxis() && MathF.Abs(_value[(int)key]) > PRESSED;

    /// <summary>For typed lines: the keys that went down in this frame, in order, with repeats.</summary>
    public static ReadOnlySpan<KeyPress> Keys => CollectionsMarshal.AsSpan(_keys);
    /// <summary>The same as text, in small letters.</summary>
    public static string Typed { get; private set; } = "";

    /// <summary>As the player's own keyboard or gamepad has it.</summary>
    public static string Label(Key key) => KeyLabels.Of(key);

    /// <summary>Motor 0 is the strong one, 1 the light one; level from 0 to 1.</summary>
    public static void Vibrate(int motor, float level, float seconds) => Gamepads.Vibrate(motor, level, seconds);

    /// <summary>An event of a device: 1 down, 0 up, or where the axis stands; for the wheel, its steps.</summary>
    public static void Set(Key key, float value)
    {
        int i = (int)key;
        if (key == Key.Wheel)
            _peak[i] += value;
        else
        {
            _now[i] = value;
            _peak[i] = float.MaxMagnitude(_peak[i], value);
        }
    }

    /// <summary>A key went down, or repeats itself, on the player's own layout.</summary>
    public static void Type(KeyPress press) => _nextKeys.Add(press);

    /// <summary>The pointer is here now; `moved` where the hand did not move it all the way from its last place.</summary>
    public static void MoveMouse(Vector2 pixel, Vector2? moved = null)
    {
        _nextMove += moved ?? pixel - _nextMouse;
        _nextMouse = pixel;
    }

    /// <summary>A gamepad has come or gone.</summary>
    public static void SetGamepad(bool connected) => _nextHasGamepad = connected;

    /// <summary>Another window is in use: here all keys are up.</summary>
    internal static void Leave()
    {
        Array.Clear(_now);
        _isAway = _hasLeft = true;
    }

    internal static void Return() => _isAway = false;

    /// <summary>What has come in since the last frame becomes the state of this one.</summary>
    internal static void Frame()
    {
        for (int i = 0; i < KeyKinds.COUNT; i++)
        {
            _value[i] = float.MaxMagnitude(_now[i], _peak[i]);
            _peak[i] = 0;
        }
        Center(Key.LeftStickX, Key.LeftStickY);
        Center(Key.RightStickX, Key.RightStickY);
        Split(Key.LeftStickX, Key.LeftStickY, Key.LeftStickLeft, Key.LeftStickRight);
        Split(Key.LeftStickY, Key.LeftStickX, Key.LeftStickDown, Key.LeftStickUp);
        (_held, _heldBefore) = (_heldBefore, _held);
        for (int i = 0; i < KeyKinds.COUNT; i++)
        {
            _held[i] = _value[i] > (_heldBefore[i] ? STILL_PRESSED : PRESSED);
            _missed[i] |= _isMissing && _held[i] && !_heldBefore[i];
            if (_returns[i])
                (_heldBefore[i], _held[i], _returns[i]) = (false, true, false);
        }
        (Mouse, MouseMoved, _nextMove) = (_nextMouse, _nextMove, default);
        (_keys, _nextKeys) = (_nextKeys, _keys);
        _nextKeys.Clear();
        Typed = _keys.Count == 0 ? "" : string.Concat(_keys.Select(press => press.Key.Character()).Where(character => character != '\0'));
        FindController();
        KeyCapture.Frame();
        if (HasGamepad != _nextHasGamepad)
        {
            HasGamepad = _nextHasGamepad;
            if (!HasGamepad && LastController == Controller.Gamepad)
                LastController = Controller.Keyboard;
            (HasGamepad ? Connected : Disconnected).Dispatch(Controller.Gamepad);
        }
        (IsAway, _hasLeft) = (_isAway || _hasLeft, false);
    }

    /// <summary>A stick near its middle rests; the rest of its way counts from 0 to 1 in every direction alike.</summary>
    private static void Center(Key x, Key y)
    {
        var tilt = new Vector2(_value[(int)x], _value[(int)y]);
        float length = tilt.Length();
        tilt *= length <= DEAD_ZONE ? 0 : Math.Min(1, (length - DEAD_ZONE) / (FULL_TILT - DEAD_ZONE)) / length;
        (_value[(int)x], _value[(int)y]) = (tilt.X, tilt.Y);
    }

    /// <summary>A stick that is tilted askew is one button, not two.</summary>
    private static void Split(Key axis, Key across, Key negative, Key positive)
    {
        float tilt = MathF.Abs(_value[(int)axis]) < MathF.Abs(_value[(int)across]) ? 0 : _value[(int)axis];
        _value[(int)negative] = Math.Max(0, -tilt);
        _value[(int)positive] = Math.Max(0, tilt);
    }

    private static void FindController()
    {
        _mouseTravel = _mouseTravel * 0.8f + MouseMoved.Length();
        if (_mouseTravel > MOUSE_USED || _value[(int)Key.Wheel] != 0)
            LastController = Controller.Mouse;
        for (var key = Key.None; (int)key < KeyKinds.COUNT; key++)
            if (_held[(int)key] && !_heldBefore[(int)key] || IsTilted(key))
                (LastController, _mouseTravel) = (key.Controller(), 0);
    }

    internal static void Reset()
    {
        foreach (var values in (float[][])[_now, _peak, _value])
            Array.Clear(values);
        Array.Clear(_held);
        Array.Clear(_heldBefore);
        Array.Clear(_missed);
        Array.Clear(_returns);
        _isMissing = false;
        _keys.Clear();
        _nextKeys.Clear();
        Connected.Clear();
        Disconnected.Clear();
        (Mouse, MouseMoved, _nextMouse, _nextMove, _mouseTravel) = (default, default, default, default, 0);
        (LastController, HasGamepad, _nextHasGamepad, Typed) = (Controller.None, false, false, "");
        IsAway = _isAway = _hasLeft = false;
        KeyCapture.Reset();
    }
}
