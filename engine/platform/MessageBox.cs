using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>A box of the desktop's own: for what must be said where no screen of the game can say it.</summary>
public static unsafe partial class MessageBox
{
    private const uint ERROR = 0x10;

    /// <summary>Waits for an answer: the number of the button. Enter presses the first one, Escape the last. That is also the answer where there is nobody to ask.</summary>
    public static int Ask(string title, string text, params ReadOnlySpan<string> buttons)
    {
        int pressed = buttons.Length - 1;
        try
        {
            Window.StepAside();
            Show(title, text, buttons, &pressed);
            Window.StepForward();
        }
        catch (DllNotFoundException)                                // the very file that is missing
        {
            if (OperatingSystem.IsWindows())
                MessageBoxW(0, text, title, ERROR);
        }
        return pressed;
    }

    private static void Show(string title, string text, ReadOnlySpan<string> names, int* pressed)
    {
        var texts = new List<nint>();
        var buttons = stackalloc SDL_MessageBoxButtonData[names.Length];
        for (int i = 0; i < names.Length; i++)
        {
            buttons[i] = new() { buttonID = i, text = Copy(names[i]) };
            if (i == 0)
                buttons[i].flags |= SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_RETURNKEY_DEFAULT;
            if (i == names.Length - 1)
                buttons[i].flags |= SDL_MessageBoxButtonFlags.SDL_MESSAGEBOX_BUTTON_ESCAPEKEY_DEFAULT;
        }
        var box = new SDL_MessageBoxData
        {
            flags = SDL_MessageBoxFlags.SDL_MESSAGEBOX_ERROR | SDL_MessageBoxFlags.SDL_MESSAGEBOX_BUTTONS_LEFT_TO_RIGHT,
            window = Window.Handle, title = Copy(title), message = Copy(text), numbuttons = names.Length, buttons = buttons,
        };
        int answer;
        if (SDL_ShowMessageBox(&box, &answer) && answer >= 0)
            *pressed = answer;
        texts.ForEach(Marshal.FreeCoTaskMem);

        byte* Copy(string from)
        {
            texts.Add(Marshal.StringToCoTaskMemUTF8(from));
            return (byte*)texts[^1];
        }
    }

    [LibraryImport("user32", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBoxW(nint owner, string text, string title, uint kind);
}
