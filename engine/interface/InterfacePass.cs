namespace Engine;

/// Draws the canvases over the finished picture, at its size.
internal static class InterfacePass
{
    internal static void Draw(Target output) { }
}
