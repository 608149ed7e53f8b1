namespace Engine;

/// The window and the screen it is on. Without one, settings are kept and do nothing.
public static class Display
{
    /// In pixels.
    public static int Width { get; internal set; } = 1280;
    public static int Height { get; internal set; } = 720;

    /// The one in force, which may be another than the one asked for.
    public static WindowMode Mode { get; set; } = WindowMode.Windowed;

    /// For the whole screen, small to large; none where there is no choice.
    public static IReadOnlyList<Resolution> Resolutions => [];

    /// Lasts beyond the end of the game.
    public static void SetResolution(Resolution resolution, bool fullScreen = true) { }

    public static bool VerticalSync { get; set; }
    /// Frames a second at most, where the screen does not set the pace.
    public static int FrameRate { get; set; } = 60;
    /// Whether the game goes on while another window is in use.
    public static bool RunInBackground { get; set; } = true;
    /// From 0 to 5; lasts beyond the end of the game.
    public static int Quality { get; set; } = 4;
}
