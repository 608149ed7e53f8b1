namespace Engine;

/// The system's pointer over the window.
public static class Cursor
{
    public static bool Visible { get; set; } = true;
    /// It can't leave the window while that is in use.
    public static bool Confined { get; set; }
}
