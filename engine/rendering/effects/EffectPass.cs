namespace Engine;

/// From the scene's light to the picture that is shown: one pass at the size of the scene, one at that of the output, and the bloom's small ones.
internal static class EffectPass
{
    private const float BLOCKS = 448;       // the width that the strengths were chosen for
    private const float FINE_DOTS = 0.25f;  // as small as the screen's own, dots look like cloth

    private static readonly Shader _film = new("screen.vert", "film.frag"), _tube = new("screen.vert", "tube.frag");
    private static readonly Target _developed = new(448, 252, Pixel.Color);
    private static readonly ScreenEffects _none = new();

    /// What the scene is drawn in; the player's choice of quality decides.
    internal static (int Width, int Height) SceneSize(Camera camera, Target output)
    {
        var size = Size(camera, output);
        float more = size.Width < output.Width ? Quality.Now.Samples : Quality.Now.Scale;
        return (Math.Max(1, (int)(size.Width * more)), Math.Max(1, (int)(size.Height * more)));
    }

    /// Across the picture, where it is pixelated.
    internal static int? Blocks(Camera camera, Target output) =>
        camera.Get<ScreenEffects>()?.Pixelation.Value is { } blocks && blocks > 0 && blocks < output.Width ? (int)blocks : null;

    private static (int Width, int Height) Size(Camera camera, Target output) =>
        Blocks(camera, output) is { } blocks ? (blocks, Math.Max(1, (int)MathF.Round((float)blocks * output.Height / output.Width))) : (output.Width, output.Height);

    internal static void Draw(View view, Target output)
    {
        var effects = view.Camera.Get<ScreenEffects>() ?? _none;
        Gpu.Blend(Blending.None);
        Gpu.Depth(test: false, write: false);
        var bloom = effects.Bloom.Value > 0 ? Bloom.Of(view.Scene.Color!, 0.85f) : null;
        var (width, height) = Size(view.Camera, output);
        _developed.Resize(width, height);
        _developed.Bind();
        Develop(view, effects, bloom, width < output.Width ? 1 : FINE_DOTS);
        Show(_developed.Color!, effects, output, over: false, view.Shift);
    }

    private static void Develop(View view, ScreenEffects effects, Texture? bloom, float dots)
    {
        _film.Use();
        _film.Set("scene", view.Scene.Color!, 0);
        _film.Set("depth", view.Scene.Depth!, 1);
        _film.Set("bloom", bloom ?? view.Scene.Color!, 2);
        _film.Set("bloomStrength", effects.Bloom.Value);
        _film.Set("pixel", new Vector2(1f / _developed.Width, 1f / _developed.Height));
        _film.Set("outline", effects.Outline.Value);
        _film.Set("radialBlur", effects.RadialBlur.Value);
        _film.Set("focus", new Vector4(effects.DepthOfField.Value * _developed.Width / BLOCKS, effects.FocusDistance, view.Near, view.Far));
        _film.Set("exposure", effects.Film.Value);
        _film.Set("dither", effects.Dither.Value * dots);
        Gpu.DrawScreen();
    }

    /// Puts a finished picture on the output as an old screen would show it; `over` what is there, by its premultiplied alpha.
    internal static void Show(Texture picture, ScreenEffects? effects, Target output, bool over, Vector2 shift = default)
    {
        effects ??= _none;
        // A scene has its bloom already.
        float bloom = over ? effects.Bloom.Value : 0;
        var glow = bloom > 0 ? Bloom.Of(picture, 0.4f) : picture;
        output.Bind();
        Gpu.Blend(over ? Blending.Premultiplied : Blending.None);
        Gpu.Depth(test: false, write: false);
        _tube.Use();
        _tube.Set("picture", picture, 0);
        _tube.Set("noise", Noise.Texture, 1);
        _tube.Set("glow", glow, 2);
        _tube.Set("glowStrength", bloom * 0.15f);
        _tube.Set("blocks", new Vector2(picture.Width, picture.Height));
        _tube.Set("shift", shift);
        _tube.Set("size", new Vector2(output.Width, output.Height));
        _tube.Set("time", (float)(Time.RealNow % 1000));
        _tube.Set("outside", over ? 0f : 1f);
        _tube.Set("lines", over ? Canvas.ScreenHeight / 2 : 252);
        _tube.Set("curve", effects.LensCurve.Value);
        _tube.Set("fringe", effects.ColourFringe.Value / BLOCKS);
        _tube.Set("scanLines", effects.ScanLines.Value);
        _tube.Set("grain", effects.Grain.Value);
        _tube.Set("vignette", effects.Vignette.Value);
        _tube.Set("tape", effects.OldTape.Value);
        _tube.Set("broken", effects.DigitalNoise.Value);
        Gpu.DrawScreen();
    }
}
