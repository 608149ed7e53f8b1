namespace Engine;

/// <summary>Whatever can be pressed, turned or tilted. Keys of the keyboard are named by their place on an English one.</summary>
public enum Key
{
    None = 0,
    A = 4, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D1, D2, D3, D4, D5, D6, D7, D8, D9, D0,
    Enter, Escape, Backspace, Tab, Space, Minus, Equals, LeftBracket, RightBracket, Backslash,
    Semicolon = 51, Apostrophe, Backquote, Comma, Period, Slash, CapsLock,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    PrintScreen, ScrollLock, Pause, Insert, Home, PageUp, Delete, End, PageDown, Right, Left, Down, Up,
    NumLock, KeypadDivide, KeypadMultiply, KeypadMinus, KeypadPlus, KeypadEnter, Keypad1, Keypad2, Keypad3, Keypad4, Keypad5, Keypad6, Keypad7, Keypad8, Keypad9, Keypad0, KeypadPeriod,
    LessThan,
    LeftControl = 224, LeftShift, LeftAlt, LeftSystem, RightControl, RightShift, RightAlt, RightSystem,

    MouseLeft = 256, MouseMiddle, MouseRight, MouseBack, MouseForward,
    /// <summary>Steps of the wheel in this frame, up being positive.</summary>
    Wheel,

    /// <summary>The lowest of the four buttons under the right thumb, then on its sides.</summary>
    South = 272, East, West, North, Select, Guide, Start, LeftStick, RightStick, LeftShoulder, RightShoulder, CrossUp, CrossDown, CrossLeft, CrossRight,
    LeftStickX = 288, LeftStickY, RightStickX, RightStickY, LeftTrigger, RightTrigger,
    /// <summary>Sticks as buttons.</summary>
    LeftStickLeft, LeftStickRight, LeftStickDown, LeftStickUp,
}
