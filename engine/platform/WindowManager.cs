using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Who arranges the windows of the desktop.</summary>
internal static unsafe partial class WindowManager
{
    private const string LIBRARY = "libX11.so.6";       // there wherever SDL has a display of its kind

    /// <summary>False on a bare X server: there a wish for the full screen is never answered, and waiting for it takes seconds.</summary>
    internal static bool Exists(SDL_Window* window)
    {
        nint display = SDL_GetPointerProperty(SDL_GetWindowProperties(window), SDL_PROP_WINDOW_X11_DISPLAY_POINTER, 0);
        if (display == 0)
            return true;
        nuint mark = XInternAtom(display, "_NET_SUPPORTING_WM_CHECK", onlyIfExists: 1), type = 0, count, left;
        int format;
        void* value = null;
        if (mark != 0)
            XGetWindowProperty(display, XDefaultRootWindow(display), mark, 0, 1, 0, 0, &type, &format, &count, &left, &value);
        if (value != null)
            XFree(value);
        return type != 0;
    }

    [LibraryImport(LIBRARY, StringMarshalling = StringMarshalling.Utf8)]
    private static partial nuint XInternAtom(nint display, string name, int onlyIfExists);

    [LibraryImport(LIBRARY)]
    private static partial nuint XDefaultRootWindow(nint display);

    [LibraryImport(LIBRARY)]
    private static partial int XGetWindowProperty(nint display, nuint window, nuint property, nint offset, nint length, int delete, nuint wanted,
        nuint* type, int* format, nuint* count, nuint* left, void** value);

    [LibraryImport(LIBRARY)]
    private static partial int XFree(void* data);
}
