namespace Engine;

/// <summary>Light that runs over its edges: the picture halved a few times, and added up again on the way back.</summary>
internal static class Bloom
{
    private const int ROWS = 126, PLAIN_ROWS = 84;         // of the first half, whatever the picture's size: the glow stays as wide

    private static readonly Shader _halve = new("screen.vert", "halve.frag"), _add = new("screen.vert", "spread.frag");
    private static readonly Target[] _lightSteps = MakeSteps(Pixel.Light), _pictureSteps = MakeSteps(Pixel.Color);

    private static Target[] MakeSteps(Pixel kind) => [.. Enumerable.Range(0, 4).Select(_ => new Target(16, 16, kind))];

    /// <summary>What is brighter than `threshold`, spread out. A finished picture has no more than bytes hold: without a graphics card they are looked up faster.</summary>
    internal static Texture Of(Texture picture, float threshold, bool isFinished = false)
    {
        var steps = isFinished ? _pictureSteps : _lightSteps;
        Gpu.Blend(Blending.None);
        _halve.Use();
        var source = picture;
        int rows = Quality.Now.Plain ? PLAIN_ROWS : ROWS, count = Quality.Now.Plain ? steps.Length - 1 : steps.Length;
        for (int i = 0; i < count; i++)
        {
            steps[i].Resize(Math.Max(1, (rows >> i) * picture.Width / picture.Height), rows >> i);
            _halve.Set("threshold", i == 0 ? threshold : 0);
            Draw(_halve, source, steps[i]);
            source = steps[i].Color!;
        }
        Gpu.Blend(Blending.Premultiplied);
        _add.Use();
        for (int i = count - 1; i > 0; i--)
            Draw(_add, steps[i].Color!, steps[i - 1]);
        Gpu.Blend(Blending.None);
        return steps[0].Color!;
    }

    private static void Draw(Shader shader, Texture from, Target to)
    {
        to.Bind();
        shader.Set("picture", from, 0);
        shader.Set("pixel", new Vector2(1f / to.Width, 1f / to.Height));
        Gpu.DrawScreen();
    }
}
