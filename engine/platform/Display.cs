using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The window and the screen it is on. Without one, settings are kept and do nothing.</summary>
public static unsafe class Display
{
    private const string WIDTH = "resolutionWidth", HEIGHT = "resolutionHeight", RATE = "resolutionRate", QUALITY = "quality";
    private static WindowMode _mode = WindowMode.Windowed;

    /// <summary>In pixels.</summary>
    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;

    /// <summary>The one in force, which may be another than the one asked for.</summary>
    public static WindowMode Mode
    {
        get => Window.IsOpen ? Current() : _mode;
        set
        {
            _mode = value;
            Apply();
        }
    }

    /// <summary>For the whole screen, small to large; none where there is no choice.</summary>
    public static IReadOnlyList<Resolution> Resolutions
    {
        get
        {
            List<Resolution> found = [];
            if (Window.IsOpen)
                using (var modes = SDL_GetFullscreenDisplayModes(SDL_GetDisplayForWindow(Window.Handle)))
                    for (int i = 0; i < modes?.Count; i++)
                        found.Add(new(modes[i].w, modes[i].h, (int)MathF.Round(modes[i].refresh_rate)));
            return [.. found.Distinct().OrderBy(mode => mode.Width).ThenBy(mode => mode.Height).ThenBy(mode => mode.RefreshRate)];
        }
    }

    /// <summary>Of the whole screen, or of the window where the game has one; the mode stays. Lasts beyond the end of the game.</summary>
    public static void SetResolution(Resolution resolution)
    {
        Preferences.Set(WIDTH, resolution.Width);
        Preferences.Set(HEIGHT, resolution.Height);
        Preferences.Set(RATE, resolution.RefreshRate);
        if (!Window.IsOpen)
            return;
        if (Mode is WindowMode.Windowed or WindowMode.Maximised)
            Resize();
        else
            Apply();
        Measure();
    }

    private static void Resize()
    {
        var (width, height) = WindowSize();
        SDL_RestoreWindow(Window.Handle);
        SDL_SetWindowSize(Window.Handle, width, height);
        SDL_SyncWindow(Window.Handle);
        Window.Settle();
    }

    public static bool VerticalSync
    {
        get;
        set
        {
            field = value;
            Synchronise();
        }
    }

    /// <summary>Frames a second at most, where the screen does not set the pace.</summary>
    public static int FrameRate { get; set; } = 60;

    /// <summary>Whether the game goes on while another window is in use.</summary>
    public static bool RunInBackground { get; set; } = true;

    /// <summary>From 0 to 5; lasts beyond the end of the game.</summary>
    public static int Quality
    {
        get => Math.Clamp(Preferences.GetInt(QUALITY, 4), 0, 5);
        set => Preferences.Set(QUALITY, value);
    }

    /// <summary>The screen sets the pace of the frames.</summary>
    internal static bool IsSynchronous { get; private set; }

    internal static void Open()
    {
        Apply();
        Synchronise();
        Measure();
    }

    internal static void Measure()
    {
        int width, height;
        if (!SDL_GetWindowSizeInPixels(Window.Handle, &width, &height) || width <= 0 || height <= 0)
            return;
        (Width, Height) = (width, height);
        Target.Window.Resize(width, height);
    }

    /// <summary>The player's choice; without one, or where it has no room, the largest that leaves some of the desktop free.</summary>
    internal static (int Width, int Height) WindowSize()
    {
        (int Width, int Height) size = (960, 540), chosen = (Preferences.GetInt(WIDTH, 0), Preferences.GetInt(HEIGHT, 0));
        SDL_Rect desktop;
        bool isKnown = SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &desktop);
        if (chosen is { Width: > 0, Height: > 0 } && isKnown && chosen.Width <= desktop.w && chosen.Height <= desktop.h)
            return chosen;
        if (isKnown)
            foreach (int height in (int[])[720, 900, 1080, 1440, 2160])
                if (height < desktop.h * 0.9f && height * 16 / 9 < desktop.w * 0.9f)
                    size = (height * 16 / 9, height);
        return size;
    }

    private static void Apply()
    {
        if (!Window.IsOpen)
            return;
        var window = Window.Handle;
        if (!WindowManager.Exists(window))
        {
            Arrange();
            return;
        }
        SDL_DisplayMode mode;
        bool exclusive = _mode == WindowMode.Exclusive && FindMode(&mode);
        SDL_SetWindowFullscreenMode(window, exclusive ? &mode : null);
        SDL_SetWindowFullscreen(window, _mode is WindowMode.Exclusive or WindowMode.Borderless);
        if (_mode == WindowMode.Maximised)
            SDL_MaximizeWindow(window);
        else if (_mode == WindowMode.Windowed)
            SDL_RestoreWindow(window);
        SDL_SyncWindow(window);
        Window.Settle();
        if (Mode != _mode)
            Log.Info($"The window can't be {_mode.ToString().ToLowerInvariant()} here, it is {Mode.ToString().ToLowerInvariant()}.");
    }

    /// <summary>Places the window itself on desktops without a window manager.</summary>
    private static void Arrange()
    {
        SDL_Rect screen = default;
        bool isFull = _mode != WindowMode.Windowed && SDL_GetDisplayBounds(SDL_GetPrimaryDisplay(), &screen);
        var (width, height) = isFull ? (screen.w, screen.h) : WindowSize();
        SDL_SetWindowPosition(Window.Handle, 0, 0);
        SDL_SetWindowSize(Window.Handle, width, height);
        Window.Settle();
    }

    /// <summary>The nearest to the player's choice, or to the desktop.</summary>
    private static bool FindMode(SDL_DisplayMode* mode)
    {
        var display = SDL_GetDisplayForWindow(Window.Handle);
        var desktop = SDL_GetDesktopDisplayMode(display);
        return desktop != null && SDL_GetClosestFullscreenDisplayMode(display,
            Preferences.GetInt(WIDTH, desktop->w), Preferences.GetInt(HEIGHT, desktop->h), Preferences.GetInt(RATE, (int)desktop->refresh_rate), true, mode);
    }

    private static WindowMode Current()
    {
        var flags = SDL_GetWindowFlags(Window.Handle);
        if (flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN))
            return SDL_GetWindowFullscreenMode(Window.Handle) != null ? WindowMode.Exclusive : WindowMode.Borderless;
        return flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? WindowMode.Maximised : WindowMode.Windowed;
    }

    private static void Synchronise()
    {
        if (!Window.IsOpen)
            return;
        int interval;
        SDL_GL_SetSwapInterval(VerticalSync ? 1 : 0);
        IsSynchronous = SDL_GL_GetSwapInterval(&interval) && interval != 0;
        if (VerticalSync && !IsSynchronous)
            Log.Info("This graphics driver does not wait for the screen.");
    }
}
