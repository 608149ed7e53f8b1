using Silk.NET.OpenGL;

namespace Engine;

/// <summary>What the key light and the flashlight can't reach.</summary>
internal static class Shadows
{
    private const float PLAYER_MARK = 0.95f;
    /// <summary>The near plane: closer than a carried lamp ever gets to a wall.</summary>
    private const float NEAR = 0.5f;
    private const int LEAST_SPOT = 256;

    private static readonly Target _key = Target.ForShadows(16), _spot = Target.ForShadows(16);
    private static readonly Shader _shader = new("surface.vert", "shadow.frag");
    private static Matrix4x4 _keyMatrix, _spotMatrix;
    /// <summary>From the middle of the view to the farthest corner, on the floor and above it, as the key light sees it; in breadths of the view.</summary>
    private static readonly Vector2 _reach = new(1.26f, 0.98f);

    internal static void Draw(View view, DrawList list)
    {
        if (Quality.Now.Shadows > 0)
        {
            _keyMatrix = Key(view);
            Draw(_key, _keyMatrix, list, mostMark: 2, ofSpot: false);
        }
        if (Lamps.Spot is { } light)
        {
            int size = Math.Max(Quality.Now.Shadows / 2, LEAST_SPOT);
            _spot.Resize(size, size);
            _spotMatrix = Spot(light);
            // The player and what he holds stand in the light's own way.
            Draw(_spot, _spotMatrix, list, PLAYER_MARK, ofSpot: true);
        }
    }

    private static void Draw(Target target, Matrix4x4 matrix, DrawList list, float mostMark, bool ofSpot)
    {
        target.Clear(default);
        _shader.Use();
        _shader.Set("camera", matrix);
        _shader.Set("leastMark", -1f);
        _shader.Set("mostMark", mostMark);
        list.DrawCasters(_shader, ofSpot, areClosed: false);
        // Of a closed body the sides that the light reaches are enough.
        Gpu.GL.Enable(EnableCap.CullFace);
        list.DrawCasters(_shader, ofSpot, areClosed: true);
        Gpu.GL.Disable(EnableCap.CullFace);
    }

    private static Matrix4x4 Key(View view)
    {
        var forward = Vector3.Normalize(Atmosphere.Current.KeyDirection);
        var right = Vector3.Normalize(Vector3.Cross(Vector3.UnitZ, forward));
        var up = Vector3.Cross(forward, right);
        _key.Resize(Quality.Now.Shadows, (int)(Quality.Now.Shadows * _reach.Y / _reach.X));
        // Moved in whole texels, or the edges of shadows crawl while the camera moves.
        float texel = 2 * _reach.X * view.Breadth / _key.Width;
        float x = MathF.Round(Vector3.Dot(view.Focus, right) / texel) * texel, y = MathF.Round(Vector3.Dot(view.Focus, up) / texel) * texel;
        var eye = right * x + up * y + forward * (Vector3.Dot(view.Focus, forward) - 80);
        return View.Look(eye, right, up, forward) * View.Flat(_reach * view.Breadth, 10, 160);
    }

    private static Matrix4x4 Spot(Light light)
    {
        var (t, lag) = (light.Transform, light.Transform.Lag);
        return View.Look(light.Place, Vector3.TransformNormal(t.Right, lag), Vector3.TransformNormal(t.Up, lag), light.Direction) * View.Project(new(light.Reach * 1.05f), NEAR, light.Range + 20);
    }

    internal static void Set(Shader shader)
    {
        shader.Set("keyShadow", _key.Depth!, 3);
        shader.Set("keyMatrix", _keyMatrix);
        shader.Set("spotShadow", _spot.Depth!, 4);
        shader.Set("spotMatrix", _spotMatrix);
        if (Lamps.Spot is not { } light)
        {
            shader.Set("spotShape", new Vector3(2, 3, 1));
            return;
        }
        float outer = light.Angle * MathF.PI / 360;
        shader.Set("spotPlace", light.Place);
        shader.Set("spotDirection", light.Direction);
        shader.Set("spotColor", light.Color.Linear * light.Intensity);
        shader.Set("spotShape", new Vector3(MathF.Cos(outer), MathF.Cos(outer * 0.48f), light.Range));
    }
}
