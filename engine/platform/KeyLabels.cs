using System.Text.RegularExpressions;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// Names of keys and buttons for hints.
internal static partial class KeyLabels
{
    internal static string Of(Key key) => key switch
    {
        Key.None => "-",
        Key.Enter => "Enter",
        < Key.MouseLeft => OnKeyboard(key) is { Length: > 0 } label ? label : Words(key),
        Key.MouseLeft => "Left Mouse Button",
        Key.MouseMiddle => "Middle Mouse Button",
        Key.MouseRight => "Right Mouse Button",
        Key.MouseBack => "Mouse Button 4",
        Key.MouseForward => "Mouse Button 5",
        Key.Wheel => "Mouse Wheel",
        Key.South => Gamepads.Label(key) ?? "A",
        Key.East => Gamepads.Label(key) ?? "B",
        Key.West => Gamepads.Label(key) ?? "X",
        Key.North => Gamepads.Label(key) ?? "Y",
        _ => Words(key),
    };

    /// As the player's layout has it: the key right of Tab reads "A" on a French one.
    private static string? OnKeyboard(Key key) =>
        Window.IsOpen ? SDL_GetKeyName(SDL_GetKeyFromScancode((SDL_Scancode)key, SDL_Keymod.SDL_KMOD_NONE, true)) : null;

    /// "LeftShift" becomes "Left Shift", "D1" becomes "1".
    private static string Words(Key key) => key is >= Key.D1 and <= Key.D0 ? key.ToString()[1..] : Gaps().Replace(key.ToString(), " ");

    [GeneratedRegex("(?<=[a-z])(?=[A-Z0-9])")]
    private static partial Regex Gaps();
}
