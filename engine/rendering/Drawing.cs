namespace Engine;

/// Draws the scene, in passes, for each camera.
internal static class Drawing
{
    private static readonly View _view = new();

    /// Of the window, or of the picture that is asked for.
    internal static int Width => Output.Width;
    internal static int Height => Output.Height;
    internal static Target Output { get; set; } = Target.Window;

    /// Once a frame, after the late hooks.
    internal static void Frame()
    {
        if (!Gpu.IsReady)
            return;
        Gpu.DrawCalls = 0;
        if (Camera.Main is { } camera)
            Draw(camera);
        InterfacePass.Draw(Output);
    }

    private static void Draw(Camera camera)
    {
        var (width, height) = EffectPass.SceneSize(camera, Output.Width, Output.Height);
        _view.Scene.Resize(width, height);
        _view.Camera = camera;
        _view.Scene.Clear(Color.Clear);
        ParticlePass.Draw(_view);
        EffectPass.Draw(_view, Output);
    }
}
