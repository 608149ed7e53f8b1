/*
 * Turns a rendered scene into the shown picture in one or two passes, besides those of the bloom.
 * Draw lets Bloom spread the scene's bright parts, then Develop applies the film shader at the
 * size that Blocks and Size yield. If that is the output's width and nothing bends the picture,
 * the film goes straight to the output; otherwise it lands in a shared target, which Show
 * stretches over the output with a tube shader. Show also takes finished pictures directly and can
 * lay parts of them over what is there.
 */
namespace Engine;

/// <summary>From the scene's light to the picture that is shown: one pass at the size of the scene, one at that of the output, and the bloom's small ones.</summary>
internal static class EffectPass
{
    private const float BLOCKS = 448;       // the width that the strengths were chosen for
    private const float FINE_DOTS = 0.25f;  // as small as the screen's own, dots look like cloth

    private static readonly Shader _bareFilm = new("screen.vert", "film.frag", "BARE");
    private static readonly Shader _film = new("screen.vert", "film.frag"), _deepFilm = new("screen.vert", "film.frag", "DEEP");
    private static readonly Shader _drawnOutFilm = new("screen.vert", "film.frag", "DRAWN_OUT"), _drawnOutDeepFilm = new("screen.vert", "film.frag", "DRAWN_OUT", "DEEP");
    private static readonly Shader _tube = new("screen.vert", "tube.frag"), _wornTube = new("screen.vert", "tube.frag", "WORN");
    private static readonly Shader _glass = new("screen.vert", "tube.frag", "GLASS"), _wornGlass = new("screen.vert", "tube.frag", "GLASS", "WORN");
    /// <summary>
    /// Overwritten by each view that needs the second pass, so Show has to read it within the same
    /// Draw.
    /// </summary>
    private static readonly Target _developed = new(448, 252, Pixel.Color);
    /// <summary>
    /// Stands in for a missing component: its effects are all off, so each Value is 0. Being
    /// shared, it must stay unchanged.
    /// </summary>
    private static readonly ScreenEffects _none = new();

    /// <summary>What the scene is drawn in; the player's choice of quality decides.</summary>
    internal static (int Width, int Height) SceneSize(Camera camera, Target output)
    {
        var size = Size(camera, output);
        // Samples multiplies blocks, Scale multiplies output pixels: 448 by 252 blocks with
        // Samples at 2 give a scene of 896 by 504.
        float more = Blocks(camera, output.Width) != null ? Quality.Now.Samples : Quality.Now.Scale;
        return (Math.Max(1, (int)(size.Width * more)), Math.Max(1, (int)(size.Height * more)));
    }

    /// <summary>Across the picture, where it is pixelated.</summary>
    internal static int? Blocks(Camera camera, int width)
    {
        // No component or a switched-off effect gives 0, and so null. A count above the output's
        // width does too: 448 blocks fit into 1920 pixels but not into 400, which then keeps its
        // full size.
        int blocks = (int)((camera.Get<ScreenEffects>()?.Pixelation.Value ?? 0) * Quality.Now.Blocks);
        return blocks > 0 && blocks <= width ? blocks : null;
    }

    /// <summary>
    /// Height follows the output's shape to keep blocks square: 448 across 1366 by 768 gives 251.9,
    /// rounded to 252.
    /// </summary>
    private static (int Width, int Height) Size(Camera camera, Target output) =>
        Blocks(camera, output.Width) is { } blocks ? (blocks, Math.Max(1, (int)MathF.Round((float)blocks * output.Height / output.Width))) : (output.Width, output.Height);

    internal static void Draw(View view, Target output)
    {
        var effects = view.Camera.Get<ScreenEffects>() ?? _none;
        Gpu.Blend(Blending.None);
        Gpu.Depth(test: false, write: false);
        // Comes before Develop binds its target, because Bloom binds its own. The texture belongs
        // to Bloom and lasts until its next call of this kind.
        var bloom = effects.Bloom.Value > 0 ? Bloom.Of(view.Scene.Color!, 0.85f) : null;
        var (width, height) = Size(view.Camera, output);
        float dots = Blocks(view.Camera, output.Width) != null ? 1 : FINE_DOTS;
        if (width == output.Width && !effects.BendsPicture)
        {
            Develop(view, effects, bloom, dots, output);
            return;
        }
        _developed.Resize(width, height);
        Develop(view, effects, bloom, dots, _developed);
        Show(_developed.Color!, effects, output, shift: view.Shift);
    }

    private static void Develop(View view, ScreenEffects effects, Texture? bloom, float dots, Target output)
    {
        output.Bind();
        float depth = Quality.Now.Plain ? 0 : effects.DepthOfField.Value;
        // Radial blur and depth of field choose the variant first; the bare one is taken only when
        // both are off.
        var film = effects.RadialBlur.Value > 0 ? depth > 0 ? _drawnOutDeepFilm : _drawnOutFilm : depth > 0 ? _deepFilm : effects.IsBare ? _bareFilm : _film;
        film.Use();
        film.Set("scene", view.Scene.Color!, 0);
        film.Set("depth", view.Scene.Depth!, 1);
        // Without bloom the scene fills the slot, so that the sampler still has a texture.
        film.Set("bloom", bloom ?? view.Scene.Color!, 2);
        film.Set("bloomStrength", effects.Bloom.Value);
        film.Set("pixel", new Vector2(1f / output.Width, 1f / output.Height));
        film.Set("outline", effects.Outline.Value);
        film.Set("radialBlur", effects.RadialBlur.Value);
        // Blur grows with the target to cover the same share of it: strength 1 becomes 2 at a
        // width of 896.
        film.Set("focus", new Vector4(depth * output.Width / BLOCKS, effects.FocusDistance, view.Near, view.Far));
        film.Set("exposure", effects.Film.Value);
        film.Set("dither", effects.Dither.Value * dots);
        film.Set("noise", Noise.Texture, 3);
        film.Set("fringe", effects.ColourFringe.Value / BLOCKS);
        film.Set("grain", effects.Grain.Value);
        // Moves the grain 24 times a real second, whatever the frame rate, and repeats after 256
        // steps, about 10.7 seconds.
        int picture = (int)(Time.RealNow * 24 % 256);
        film.Set("grainStart", picture * 37, picture * 71);
        film.Set("vignette", effects.Vignette.Value);
        Gpu.DrawScreen();
    }

    /// <summary>Puts a finished picture on the output as an old screen would show it. With `parts`, those alone, and over what is there by their premultiplied alpha.</summary>
    internal static void Show(Texture picture, ScreenEffects? effects, Target output, List<(int X, int Y, int Width, int Height)>? parts = null, Vector2 shift = default)
    {
        bool over = parts != null;
        effects ??= _none;
        // A scene has its bloom already.
        float bloom = over ? effects.Bloom.Value : 0;
        var glow = bloom > 0 ? Bloom.Of(picture, 0.4f, isFinished: true) : picture;
        output.Bind();
        // Set after Bloom, which leaves blending off.
        Gpu.Blend(over ? Blending.Premultiplied : Blending.None);
        Gpu.Depth(test: false, write: false);
        // Digital noise asks for the worn variant even in plain quality; old tape alone does not.
        bool isWorn = effects.DigitalNoise.Value > 0 || effects.OldTape.Value > 0 && !Quality.Now.Plain;
        var tube = isWorn ? over ? _wornGlass : _wornTube : over ? _glass : _tube;
        tube.Use();
        tube.Set("picture", picture, 0);
        tube.Set("blocks", new Vector2(picture.Width, picture.Height));
        tube.Set("shift", shift);
        tube.Set("one", new Vector2(1f / picture.Width, 1f / picture.Height));
        tube.Set("zoom", new Vector2((float)output.Width / picture.Width, (float)output.Height / picture.Height));
        tube.Set("outside", over ? 0f : 1f);
        tube.Set("lines", over ? Display.Height / Canvas.Factor / 2 : 252);
        // The scale shrinks as the curve grows: 0 gives (0.5, 0), 0.035 about (0.485, 0.017).
        tube.Set("bend", new Vector2(1, effects.LensCurve.Value) * (0.5f / (1 + effects.LensCurve.Value * 0.9f)));
        tube.Set("scanLines", effects.ScanLines.Value);
        // A scene had its fringe and vignette in Develop; here they would be applied twice.
        if (over)
        {
            tube.Set("glow", glow, 2);
            tube.Set("glowStrength", bloom * 0.15f);
            tube.Set("fringe", effects.ColourFringe.Value / BLOCKS);
            tube.Set("vignette", effects.Vignette.Value);
        }
        if (isWorn)
        {
            tube.Set("time", (float)(Time.RealNow % 100));       // its random numbers repeat themselves where it is large
            tube.Set("tape", effects.OldTape.Value);
            tube.Set("broken", effects.DigitalNoise.Value);
        }
        // An empty list draws nothing unless digital noise is on. Parts are in output pixels from
        // the lower left corner.
        if (parts == null || effects.DigitalNoise.Value > 0)        // which carries pieces about
            Gpu.DrawScreen();
        else
            foreach (var (x, y, width, height) in parts)
                Gpu.DrawScreen(x, y, width, height);
    }
}
