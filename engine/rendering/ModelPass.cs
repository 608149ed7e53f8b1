/*
 * Renders the models below a holder into an off-screen picture, then blends it onto the output.
 * `Draw` sizes a ball round the holder, which sets camera distance and depth range, before it
 * fills and copies the picture. Picture and lists are shared and overwritten by each call.
 */
using Silk.NET.OpenGL;

namespace Engine;

/// Draws the 3D models that stand in views of the interface, in an even light of their own.
internal static class ModelPass
{
    /// Drawn larger than shown, for smooth edges.
    private const int FINENESS = 2;
    private const float DISTANCE = 4;

    private static readonly Target _picture = new(64, 64, Pixel.Color, depth: true);
    private static readonly Shader _shader = new("surface.vert", "surface.frag", "SHOWN"), _copy = new("screen.vert", "copy.frag");
    private static readonly DrawList _list = new();
    private static readonly List<Renderer> _renderers = [];

    /// What hangs below the holder fills the place, whichever way it turns; the holder's own scale makes it smaller or larger.
    internal static void Draw(SceneObject holder, Rect place, Target output)
    {
        _renderers.Clear();
        holder.Collect(_renderers, inactive: false);
        // Under 1 the picture would have no width or height, and the aspect could divide by zero.
        if (_renderers.Count == 0 || place.Width < 1 || place.Height < 1)
            return;
        var middle = holder.Transform.Position;
        float radius = 0.01f;
        foreach (var renderer in _renderers)
        {
            renderer.Measure();
            radius = MathF.Max(radius, Vector3.Distance(middle, renderer.Middle) + renderer.Radius);
        }
        // The ball grew with the holder's scale; dividing that out leaves the camera where it was,
        // so scale 2 looks twice as large.
        radius /= MathF.Max(holder.Transform.Scale.Y, 1e-3f);

        _picture.Resize((int)place.Width * FINENESS, (int)place.Height * FINENESS);
        _picture.Clear(default);
        Gpu.Depth(test: true, write: true);
        Gpu.GL.Enable(EnableCap.CullFace);
        Gpu.GL.FrontFace(FrontFaceDirection.CW);
        _list.Collect(_renderers);
        SetLight(middle - Vector3.UnitZ * radius * DISTANCE, radius, place.Width / place.Height);
        _list.Draw(_shader, Pass.Model);
        Gpu.GL.Disable(EnableCap.CullFace);
        Copy(place, output);
    }

    private static void SetLight(Vector3 eye, float radius, float aspect)
    {
        // Tangent of the half angle that just holds a ball of radius 1 from 4 away: 1 / √15, about
        // 0.258.
        float reach = 1 / MathF.Sqrt(DISTANCE * DISTANCE - 1);
        // The shorter side just holds the ball, the longer one shows more: aspect 2 gives 0.516 by
        // 0.258.
        var size = aspect > 1 ? new Vector2(reach * aspect, reach) : new Vector2(reach, reach / aspect);
        _shader.Use();
        // Near and far lie 2.9 and 5.1 radii away, a little outside the ball's 3 to 5.
        _shader.Set("camera", View.Look(eye, Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ) * View.Project(size, radius * (DISTANCE - 1.1f), radius * (DISTANCE + 1.1f)));
        _shader.Set("leastMark", -1f);
        _shader.Set("mostMark", 2f);
        _shader.Set("noise", Noise.Texture, 0);
        _shader.Set("eye", eye);
    }

    private static void Copy(Rect place, Target output)
    {
        output.Bind();
        Gpu.GL.Viewport((int)place.Min.X, (int)place.Min.Y, (uint)place.Width, (uint)place.Height);
        Gpu.Blend(Blending.Premultiplied);
        Gpu.Depth(test: false, write: false);
        _copy.Use();
        _copy.Set("picture", _picture.Color!, 0);
        Gpu.DrawScreen();
        // Back to the whole output, or later drawing would stay squeezed into this place.
        Gpu.GL.Viewport(0, 0, (uint)output.Width, (uint)output.Height);
    }
}
