using Silk.NET.OpenGL;

namespace Engine;

/// Draws the scene, in passes, for each camera.
internal static class Drawing
{
    private static readonly View _view = new();
    private static readonly DrawList _list = new();
    private static readonly Dictionary<long, Shader> _levels = [];
    private static readonly List<long> _patterns = [];
    private static readonly Shader _models = new("surface.vert", "surface.frag"), _plants = new("surface.vert", "surface.frag", "PLANT"), _marks = new("surface.vert", "surface.frag", "MARK"),
        _seeThrough = new("surface.vert", "surface.frag", "SEE_THROUGH"), _shades = new("surface.vert", "shade.frag"),
        _hidden = new("surface.vert", "hidden.frag");

    /// The window, or the picture that is asked for; as large as the display.
    internal static Target Output { get; set; } = Target.Window;
    /// The middle of what was seen last, on the floor.
    internal static Vector3 Focus => _view.Focus;
    /// The game runs on, nothing is drawn.
    internal static bool IsPaused { get; set; }

    /// Once a frame, after the late hooks.
    internal static void Frame()
    {
        if (!Gpu.IsReady || IsPaused)
            return;
        try
        {
            DrawAll();
        }
        catch (Exception e)
        {
            Gpu.Stop();
            throw new GraphicsException(e.Message, e);
        }
    }

    private static void DrawAll()
    {
        GpuObject.FreeLost();
        Gpu.DrawCalls = Gpu.Triangles = 0;
        LightPlan.Update();
        ParticlePass.Collect();
        foreach (var camera in Camera.All)
            if (camera.Target is { } picture)
                Draw(camera, picture.Canvas);
        // A camera covers all of the screen: what earlier ones see would not be seen.
        if (Camera.Main is { } main)
            Draw(main, Output);
        else
            Output.Clear(Color.Black);
        Lamps.EndFrame();
        InterfacePass.Draw(Output);
        Shader.PrepareAll();
    }

    private static void Draw(Camera camera, Target output)
    {
        var (width, height) = EffectPass.SceneSize(camera, output);
        _view.Scene.Resize(width, height);
        _view.Look(camera, EffectPass.Blocks(camera, output.Width));
        Lamps.Collect(_view);
        _list.Collect(_view);
        Gpu.Depth(test: true, write: true);
        Gpu.Blend(Blending.None);
        // Left-handed: what faces the eye runs clockwise.
        Gpu.GL.FrontFace(FrontFaceDirection.CW);
        Gpu.GL.Enable(EnableCap.CullFace);
        Shadows.Draw(_view, _list);
        _view.Scene.Clear(default);
        DrawSurfaces(_models, Pass.Model);
        if (_list.Has(Pass.Plant))
            DrawSurfaces(_plants, Pass.Plant);
        DrawLevels();
        DrawHidden();
        Gpu.GL.Disable(EnableCap.CullFace);
        Gpu.Depth(test: true, write: false);
        Gpu.Blend(Blending.Alpha);
        DrawMarks();
        if (_list.Has(Pass.SeeThrough))
            DrawSurfaces(_seeThrough, Pass.SeeThrough);
        if (_view.Frustum.Sees(Layers.Default))         // not for maps
            ParticlePass.Draw(_view);
        EffectPass.Draw(_view, output);
    }

    /// The player's shape shines through what stands above him.
    private static void DrawHidden()
    {
        Gpu.GL.DepthFunc(DepthFunction.Greater);
        Gpu.Depth(test: true, write: false);
        Gpu.Blend(Blending.OnceOverOthers);
        _hidden.Use();
        SetPlaces(_hidden);
        _list.Draw(_hidden, Pass.Hidden);
        Gpu.GL.DepthFunc(DepthFunction.Less);
    }

    private static void DrawLevels()
    {
        _list.ListPatterns(_patterns);
        foreach (long patterns in _patterns)
            DrawSurfaces(LevelShader(patterns), Pass.Level, patterns);
    }

    /// Surfaces with these patterns will be seen: their shader is made before.
    internal static void Expect(long patterns)
    {
        if (Gpu.IsReady && patterns != 0)
            LevelShader(patterns);
    }

    private static Shader LevelShader(long patterns)
    {
        if (_levels.TryGetValue(patterns, out var shader))
            return shader;
        List<string> defines = ["LEVEL", $"PATTERNS 0x{(uint)patterns & ~1u:X}", $"MORE_PATTERNS 0x{(uint)((patterns & ~(Mesh.OUTSIDE | Mesh.ROOFS)) >> 32):X}"];
        if ((patterns & Mesh.LAYERED) != 0)
            defines.Add("LAYERED");
        if ((patterns & Mesh.OUTSIDE) != 0)
            defines.Add("OUTSIDE");
        if ((patterns & Mesh.ROOFS) != 0)
            defines.Add("ROOFS");
        return _levels[patterns] = new("surface.vert", "surface.frag", [.. defines]);
    }

    private static void DrawMarks()
    {
        Gpu.GL.Enable(EnableCap.PolygonOffsetFill);
        Gpu.GL.PolygonOffset(-2, -4);
        _shades.Use();
        SetPlaces(_shades);
        _list.Draw(_shades, Pass.Shade);
        DrawSurfaces(_marks, Pass.Mark);
        Gpu.GL.Disable(EnableCap.PolygonOffsetFill);
    }

    private static void DrawSurfaces(Shader shader, Pass pass, long patterns = 0)
    {
        shader.Use();
        SetPlaces(shader);
        shader.Set("noise", Noise.Texture, 0);
        shader.Set("focus", _view.Focus);
        float fog = _view.Camera.HasFog ? Atmosphere.Current.Fog : 0;
        shader.Set("fog", fog > 0 ? new Vector2(0.77f, 1.72f) * _view.Breadth / fog : new(1e6f, 2e6f));
        shader.Set("fogColor", fog > 0 ? Atmosphere.Current.FogColor.Linear : default);
        shader.Set("fill", 4f);
        SetLight(shader, _view);
        shader.Set("time", (float)(Time.Now % 1000));
        shader.Set("pulse", Heartbeat.Pace > 0 ? Heartbeat.Phase : -1);
        if ((patterns & Mesh.OUTSIDE) != 0)
            shader.Set("passed", Passage.Passed);
        _list.Draw(shader, pass, patterns);
    }

    /// All that `light.glsl` reads.
    internal static void SetLight(Shader shader, View view)
    {
        var air = Atmosphere.Current;
        shader.Set("eye", view.Eye);
        shader.Set("ambientBelow", air.AmbientBelow.Linear);
        shader.Set("ambientAbove", air.AmbientAbove.Linear);
        shader.Set("keyColor", air.KeyColor.Linear);
        shader.Set("keyDirection", Vector3.Normalize(air.KeyDirection));
        LightPlan.Set(shader);
        Shadows.Set(shader);
        Lamps.Set(shader);
    }

    private static void SetPlaces(Shader shader)
    {
        shader.Set("camera", _view.Matrix);
        shader.Set("leastMark", -1f);
        shader.Set("mostMark", 2f);
    }
}
