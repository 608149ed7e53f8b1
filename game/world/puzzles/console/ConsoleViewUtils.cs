namespace Drossen;

/// <summary>The keys that can be typed at a console.</summary>
public static class ConsoleViewUtils
{
    public static bool AcceptedKeyCode(Key key) =>
        key is >= Key.A and <= Key.D0 or >= Key.Keypad1 and <= Key.KeypadPeriod or Key.Period or Key.Minus or Key.KeypadMinus or Key.Backslash;

    public static string GetCharFromKeyCode(Key key) => AcceptedKeyCode(key) ? key.Character().ToString() : key.ToString().ToLowerInvariant();
}
