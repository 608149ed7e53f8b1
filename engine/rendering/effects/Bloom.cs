namespace Engine;

/// Light that runs over its edges: the picture halved a few times, and added up again on the way back.
internal static class Bloom
{
    private const int ROWS = 126, PLAIN_ROWS = 84;         // of the first half, whatever the picture's size: the glow stays as wide

    private static readonly Shader _halve = new("screen.vert", "halve.frag"), _add = new("screen.vert", "spread.frag");
    private static readonly Target[] _steps = [.. Enumerable.Range(0, 4).Select(_ => new Target(16, 16, Pixel.Light))];

    /// What is brighter than `threshold`, spread out.
    internal static Texture Of(Texture picture, float threshold)
    {
        Gpu.Blend(Blending.None);
        _halve.Use();
        var source = picture;
        int rows = Quality.Now.Plain ? PLAIN_ROWS : ROWS, count = Quality.Now.Plain ? _steps.Length - 1 : _steps.Length;
        for (int i = 0; i < count; i++)
        {
            _steps[i].Resize(Math.Max(1, (rows >> i) * picture.Width / picture.Height), rows >> i);
            _halve.Set("threshold", i == 0 ? threshold : 0);
            Draw(_halve, source, _steps[i]);
            source = _steps[i].Color!;
        }
        Gpu.Blend(Blending.Premultiplied);
        _add.Use();
        for (int i = count - 1; i > 0; i--)
            Draw(_add, _steps[i].Color!, _steps[i - 1]);
        Gpu.Blend(Blending.None);
        return _steps[0].Color!;
    }

    private static void Draw(Shader shader, Texture from, Target to)
    {
        to.Bind();
        shader.Set("picture", from, 0);
        shader.Set("pixel", new Vector2(1f / to.Width, 1f / to.Height));
        Gpu.DrawScreen();
    }
}
