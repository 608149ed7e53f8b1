namespace Engine;

/// What one camera sees in this frame; the passes draw by it.
internal sealed class View
{
    internal Camera? Camera;
    internal Vector3 Eye, Right, Up, Forward;
    /// Left-handed game space to the picture.
    internal Matrix4x4 Matrix;
    /// The scene's light, half float; alpha marks characters. With depth.
    internal Target Scene = new(448, 252, Pixel.Light, depth: true);
    internal float Near, Far;

    internal int Width => Scene.Width;
    internal int Height => Scene.Height;
}
