namespace Engine;

/// From the scene's light to the picture that is shown.
internal static class EffectPass
{
    private static readonly Shader _shader = new("screen.vert", "plain.frag");

    /// What the scene is drawn in: smaller than the output when the picture is pixelated.
    internal static (int Width, int Height) SceneSize(Camera camera, int width, int height) => (width, height);

    internal static void Draw(View view, Target output)
    {
        output.Bind();
        Gpu.Blend(Blending.None);
        Gpu.Depth(test: false, write: false);
        _shader.Use();
        _shader.Set("scene", view.Scene.Color!, 0);
        Gpu.DrawScreen();
    }
}
