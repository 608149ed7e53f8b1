using static SDL.SDL3;

namespace Engine;

/// <summary>The system's pointer over the window.</summary>
public static unsafe class Cursor
{
    public static bool Visible
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    } = true;

    /// <summary>It can't leave the window while that is in use.</summary>
    public static bool Confined
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Apply();
        }
    }

    internal static void Apply()
    {
        if (!Window.IsOpen)
            return;
        if (Visible)
            SDL_ShowCursor();
        else
            SDL_HideCursor();
        SDL_SetWindowMouseGrab(Window.Handle, Confined);
    }
}
