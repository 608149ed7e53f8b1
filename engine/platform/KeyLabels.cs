using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Names of keys and buttons for hints. Arrows and the mouse are drawn: they need no translation.</summary>
internal static partial class KeyLabels
{
    internal static string Of(Key key) => key switch
    {
        Key.None => "-",
        Key.Enter => "Enter",
        Key.Escape => "Esc",
        Key.LeftShift => "Shift",
        Key.LeftControl => "Ctrl",
        Key.LeftAlt => "Alt",
        Key.Left or Key.CrossLeft => "◄",
        Key.Right or Key.CrossRight => "►",
        Key.Up or Key.CrossUp => "▲",
        Key.Down or Key.CrossDown => "▼",
        < Key.MouseLeft => OnKeyboard(key) is { Length: > 0 } label ? label : Words(key),
        Key.MouseLeft => "\uE001",
        Key.MouseMiddle => "\uE002",
        Key.MouseRight => "\uE003",
        Key.MouseBack => "Mouse Button 4",
        Key.MouseForward => "Mouse Button 5",
        Key.Wheel => "\uE002↕",
        Key.South => Gamepads.Label(key) ?? "A",
        Key.East => Gamepads.Label(key) ?? "B",
        Key.West => Gamepads.Label(key) ?? "X",
        Key.North => Gamepads.Label(key) ?? "Y",
        Key.LeftStick => "L3",
        Key.RightStick => "R3",
        Key.LeftShoulder => "LB",
        Key.RightShoulder => "RB",
        Key.LeftTrigger => "LT",
        Key.RightTrigger => "RT",
        Key.LeftStickX or Key.LeftStickY => "LS",
        Key.RightStickX or Key.RightStickY => "RS",
        _ => Words(key),
    };

    /// <summary>As the player's layout has it: the key right of Tab reads "A" on a French one.</summary>
    private static string? OnKeyboard(Key key) =>
        Window.IsOpen ? SDL_GetKeyName(SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, true)) : null;

    /// <summary>"LeftShift" becomes "Left Shift", "D1" becomes "1".</summary>
    private static string Words(Key key) => key is >= Key.D1 and <= Key.D0 ? key.ToString()[1..] : Gaps().Replace(key.ToString(), " ");

    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])")]
    private static partial Regex Gaps();
}
