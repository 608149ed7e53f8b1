using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The game's window, its graphics context and the events of all devices.</summary>
internal static unsafe class Window
{
    internal static SDL_Window* Handle { get; private set; }
    internal static bool IsOpen => Handle != null;
    private static SDL_GLContextState* _context;
    private static bool _hasFocus;
    private static ulong _settled;

    /// <summary>Throws a `GraphicsException` where nothing could be seen.</summary>
    internal static void Open(string title, Picture? icon = null)
    {
        Start("");
        Gamepads.Start();
        var (width, height) = Display.WindowSize();
        Create(title, width, height, SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY);
        if (icon?.Pixels != null && !OperatingSystem.IsWindows())        // there the program has one for each size
            SetIcon(icon);
        _hasFocus = true;
        Display.Open();
        Cursor.Apply();
    }

    private static void SetIcon(Picture icon)
    {
        // SDL's rows run from the top down.
        byte[] rows = [.. icon.Pixels!.Chunk(icon.Width * 4).Reverse().SelectMany(row => row)];
        fixed (byte* first = rows)
        {
            var surface = SDL_CreateSurfaceFrom(icon.Width, icon.Height, SDL_PIXELFORMAT_RGBA32, (nint)first, icon.Width * 4);
            SDL_SetWindowIcon(Handle, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Graphics without a window, for pictures that nobody watches being made. False where there is no driver for it.</summary>
    internal static bool OpenUnseen()
    {
        if (Gpu.IsReady)
            return true;
        try
        {
            Start("offscreen");
            Create("", 64, 64, SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        }
        catch (Exception e) when (e is GraphicsException or DllNotFoundException)
        {
            Log.Warn($"Nothing can be drawn here: {e.Message}");
        }
        return Gpu.IsReady;
    }

    private static void Start(string driver)
    {
        Heap.KeepFreed();
        if (driver != "")
            SDL_SetHint(SDL_HINT_VIDEO_DRIVER, driver);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw Lacking("no display");
    }

    private static void Create(string title, int width, int height, SDL_WindowFlags flags)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_FLAGS, (int)SDL_GLContextFlag.SDL_GL_CONTEXT_FORWARD_COMPATIBLE_FLAG);
        Handle = SDL_CreateWindow(title, width, height, flags | SDL_WindowFlags.SDL_WINDOW_OPENGL);
        if (Handle != null)
            _context = SDL_GL_CreateContext(Handle);
        if (_context == null)
            throw Lacking("no OpenGL 3.3");
        Gpu.Start(name => SDL_GL_GetProcAddress(name));
    }

    private static GraphicsException Lacking(string what) => new(SDL_GetError() is { Length: > 0 } reason ? reason : what);

    internal static void Close()
    {
        if (!IsOpen)
            return;
        Gpu.Stop();
        Gamepads.Stop();
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        SDL_DestroyWindow(Handle);
        _context = null;
        Handle = null;
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>For a box of the desktop: it may lie beside the window, and a full screen that gives way to it would take it along.</summary>
    internal static void StepAside()
    {
        SDL_SetHint(SDL_HINT_VIDEO_MINIMIZE_ON_FOCUS_LOSS, "0");
        if (IsOpen)
            SDL_SetWindowMouseGrab(Handle, false);
    }

    /// <summary>Once it has the focus, it gives way to others as before.</summary>
    internal static void StepForward()
    {
        if (IsOpen)
            SDL_RaiseWindow(Handle);
        Cursor.Apply();
    }

    /// <summary>Minimised, or behind others on a desktop that tells so.</summary>
    internal static bool IsHidden => (SDL_GetWindowFlags(Handle) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_OCCLUDED)) != 0;

    /// <summary>What the frame has drawn is seen.</summary>
    internal static void Show()
    {
        if (_context != null)
            SDL_GL_SwapWindow(Handle);
    }

    /// <summary>Takes in what has happened since the last frame. Waits here while another window is in use, if the player wants that.</summary>
    internal static void Poll()
    {
        if (Handle == null)
            return;
        TakeEvents();
        if (MustWait)
        {
            SDL_Event e;
            Speaker.Pause(true);
            while (MustWait)
                if (SDL_WaitEventTimeout(&e, 100))
                    Take(e);
            Speaker.Pause(false);
        }
        Gamepads.Frame();
    }

    /// <summary>Gamepads send theirs without a window, too.</summary>
    internal static void TakeEvents()
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Take(e);
    }

    private static bool MustWait => !_hasFocus && !Display.RunInBackground && !Loop.IsQuitting;

    private static void Take(in SDL_Event e)
    {
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Loop.Quit();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                _hasFocus = true;
                Input.Return();
                SDL_ResetHint(SDL_HINT_VIDEO_MINIMIZE_ON_FOCUS_LOSS);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                _hasFocus = false;
                Input.Leave();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                Display.Measure();
                PlaceMouse();
                Settle();
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN or SDL_EventType.SDL_EVENT_KEY_UP:
                Take(e.key);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                MoveMouse(e.motion.x, e.motion.y, e.motion.timestamp < _settled ? default : new(e.motion.xrel, -e.motion.yrel));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (e.button.button is >= 1 and <= 5)
                    Input.Set(Key.MouseLeft + e.button.button - 1, e.button.down ? 1 : 0);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                Input.Set(Key.Wheel, e.wheel.y);
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !Audio.IsHeard && !e.adevice.recording:
                Audio.Open();
                break;
            default:
                Gamepads.Take(e);
                break;
        }
    }

    private static void MoveMouse(float x, float y, Vector2 moved)
    {
        float density = SDL_GetWindowPixelDensity(Handle);
        Input.MoveMouse(new(x * density, Display.Height - y * density), moved * density);
    }

    /// <summary>For half a second after the window has changed, it is the system that moves the pointer, not a hand.</summary>
    internal static void Settle() => _settled = SDL_GetTicksNS() + 500_000_000;

    /// <summary>The pointer stays where it is while the window changes round it.</summary>
    private static void PlaceMouse()
    {
        float x, y;
        SDL_GetMouseState(&x, &y);
        MoveMouse(x, y, default);
    }

    private static void Take(in SDL_KeyboardEvent e)
    {
        var place = (Key)e.scancode;
        bool isForTheSystem = e.down && place == Key.Enter && (e.mod & SDL_Keymod.SDL_KMOD_ALT) != 0;
        if (place >= Key.MouseLeft || isForTheSystem)
            return;
        if (!e.repeat)
            Input.Set(place, e.down ? 1 : 0);
        if (e.down)
        {
            // With Shift, too: on French keyboards the dot needs it, and the minus lies on the 6
            uint letter = (uint)SDL_GetKeyFromScancode(e.scancode, e.mod, false);
            var written = letter < 128 ? KeyKinds.Of(char.ToLowerInvariant((char)letter)) : Key.None;
            Input.Type(new(written != Key.None ? written : place, e.repeat) { Place = place });
        }
    }
}
