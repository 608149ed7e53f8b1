/*
 * Sorts keys by device and axis from the ranges of their numbers in `Key`, and turns characters
 * into keys and back through one table that must keep the order of that enum.
 */
namespace Engine;

public static class KeyKinds
{
    /// <summary>
    /// One past the highest number, here 298, which holds only while LeftStickUp stays last.
    /// </summary>
    internal const int COUNT = (int)Key.LeftStickUp + 1;
    /// <summary>From Key.A on.</summary>
    private const string CHARACTERS = "abcdefghijklmnopqrstuvwxyz1234567890\0\0\0\0 -=[]\\\0;'`,./";

    /// <summary>
    /// The first match wins, so None must stand before the keyboard's range.
    /// </summary>
    public static Controller Controller(this Key key) => key switch
    {
        Key.None => Engine.Controller.None,
        < Key.MouseLeft => Engine.Controller.Keyboard,
        < Key.South => Engine.Controller.Mouse,
        _ => Engine.Controller.Gamepad,
    };

    /// <summary>The wheel, sticks and triggers.</summary>
    public static bool IsAxis(this Key key) => key is Key.Wheel or >= Key.LeftStickX;

    /// <summary>An axis that swings both ways.</summary>
    public static bool IsWholeAxis(this Key key) => key is Key.Wheel or >= Key.LeftStickX and <= Key.RightStickY;

    /// <summary>
    /// 'c' at index 2 gives Key.C; '\0' would be found at 36, which is Enter, so it is ruled out.
    /// Capitals give None.
    /// </summary>
    internal static Key Of(char character) => CHARACTERS.IndexOf(character) is var i and >= 0 && character != '\0' ? Key.A + i : Key.None;

    /// <summary>'\0' for those that write nothing.</summary>
    public static char Character(this Key key) => key switch
    {
        >= Key.A and <= Key.Slash => CHARACTERS[key - Key.A],
        >= Key.Keypad1 and <= Key.Keypad0 => CHARACTERS[key - Key.Keypad1 + (Key.D1 - Key.A)],
        Key.KeypadPeriod => '.',
        Key.KeypadMinus => '-',
        _ => '\0',
    };
}
