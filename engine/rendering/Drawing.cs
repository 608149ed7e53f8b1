using Silk.NET.OpenGL;

namespace Engine;

/// <summary>Draws the scene, in passes, for each camera.</summary>
internal static class Drawing
{
    private static readonly View _view = new();
    private static readonly DrawList _list = new();
    private static readonly RestingPicture _rest = new();
    private static readonly Dictionary<Fabric, (Shader Cover, Shader Surface)> _levels = [];
    private static readonly List<Fabric> _fabrics = [];
    private static readonly Shader _models = new("surface.vert", "surface.frag"), _fineModels = new("surface.vert", "corner.frag", "CORNERS"), _flat = new("surface.vert", "surface.frag", "FLAT"), _plants = new("surface.vert", "plant.frag", "PLANT"), _marks = new("surface.vert", "surface.frag", "MARK"),
        _pictured = new("surface.vert", "surface.frag", "PICTURED"), _seeThrough = new("surface.vert", "surface.frag", "SEE_THROUGH", "PICTURED"), _shades = new("surface.vert", "shade.frag"),
        _hidden = new("surface.vert", "hidden.frag");

    /// <summary>The window, or the picture that is asked for; as large as the display.</summary>
    internal static Target Output { get; set; } = Target.Window;
    /// <summary>The middle of what was seen last, on the floor.</summary>
    internal static Vector3 Focus => _view.Focus;
    /// <summary>For what moves by itself. Waves jump where it begins anew, which few scenes live to see.</summary>
    internal static float Clock => (float)((Time.Now - Scenes.Began) % 1000);
    /// <summary>The game runs on, nothing is drawn.</summary>
    internal static bool IsPaused { get; set; }

    /// <summary>Once a frame, after the late hooks.</summary>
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
            DrawMain(main);
        else
            Output.Clear(Color.Black);
        Lamps.EndFrame();
        InterfacePass.Draw(Output);
        Shader.PrepareAll();
    }

    private static void DrawMain(Camera camera)
    {
        if (camera.RestsInPause && Time.Delta == 0)
            _rest.Show(camera, Output);
        else
            Draw(camera, Output);
    }

    internal static void Draw(Camera camera, Target output)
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
        Shadows.Draw(_view, _list);
        Gpu.GL.Enable(EnableCap.CullFace);
        _view.Scene.Clear(default);
        // Crowns hide much of the ground.
        if (_list.Has(Pass.Plant))
            DrawSurfaces(_plants, Pass.Plant);
        CoverLevels();
        // What lies on a floor is seen, even where it is as high.
        Gpu.GL.DepthFunc(DepthFunction.Lequal);
        DrawSurfaces(_models, Pass.Model);
        if (_list.Has(Pass.FineModel))
            DrawSurfaces(_fineModels, Pass.FineModel);
        if (_list.Has(Pass.Flat))
            DrawSurfaces(_flat, Pass.Flat);
        if (_list.Has(Pass.Pictured))
            DrawSurfaces(_pictured, Pass.Pictured);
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

    /// <summary>The player's shape shines through what stands above him.</summary>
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

    /// <summary>Where they lie; what is seen of them comes later. To light what others hide, also things below a floor, costs too much where no graphics card is.</summary>
    private static void CoverLevels()
    {
        _list.ListFabrics(_fabrics);
        Gpu.GL.ColorMask(false, false, false, false);
        foreach (var fabric in _fabrics)
            DrawSurfaces(LevelShaders(fabric).Cover, Pass.Level, fabric);
        Gpu.Blend(Blending.None);
    }

    private static void DrawLevels()
    {
        Gpu.Depth(test: true, write: false);
        Gpu.GL.DepthFunc(DepthFunction.Equal);
        foreach (var fabric in _fabrics)
            DrawSurfaces(LevelShaders(fabric).Surface, Pass.Level, fabric);
        Gpu.GL.DepthFunc(DepthFunction.Less);
    }

    internal static void Expect(Mesh mesh)
    {
        if (Gpu.IsReady)
            Expect(mesh.Cloths.Select(cloth => cloth.Fabric.Pattern), mesh.Traits);
    }

    /// <summary>Surfaces with these patterns will be seen: their shaders are made before.</summary>
    internal static void Expect(IEnumerable<Pattern> patterns, Traits traits)
    {
        if (Gpu.IsReady && patterns.Any(pattern => pattern != Pattern.None))
            foreach (var pattern in patterns)
                LevelShaders(new(pattern, traits));
    }

    private static (Shader Cover, Shader Surface) LevelShaders(Fabric fabric) => _levels.TryGetValue(fabric, out var shaders) ? shaders : MakeLevelShaders(fabric);

    private static (Shader Cover, Shader Surface) MakeLevelShaders(Fabric fabric)
    {
        string[] defines = ["LEVEL", $"PATTERN {(int)fabric.Pattern}", .. Enum.GetValues<Traits>().Where(trait => trait != Traits.None && fabric.Traits.HasFlag(trait)).Select(trait => trait.ToString().ToUpperInvariant())];
        return _levels[fabric] = (new("surface.vert", "surface.frag", [.. defines, "COVER"]), new("surface.vert", "surface.frag", defines));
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

    private static void DrawSurfaces(Shader shader, Pass pass, Fabric fabric = default)
    {
        shader.Use();
        SetPlaces(shader);
        shader.Set("noise", Noise.Texture, 0);
        shader.Set("focus", _view.Focus);
        float fog = _view.Camera.HasFog ? Atmosphere.Current.Fog : 0;
        shader.Set("fog", fog > 0 ? new Vector2(0.77f, 1.72f) * _view.Breadth / fog : new(1e6f, 2e6f));
        shader.Set("fogColor", fog > 0 ? Atmosphere.Current.FogColor.Linear : default);
        shader.Set("fill", 4f);
        shader.Set("pixel", new Vector2(1f / _view.Width, 1f / _view.Height));
        SetLight(shader, _view);
        shader.Set("time", Clock);
        shader.Set("pulse", Heartbeat.Pace > 0 ? Heartbeat.Phase : -1);
        if ((fabric.Traits & Traits.Outside) != 0)
            shader.Set("passed", Passage.Passed);
        _list.Draw(shader, pass, fabric);
    }

    /// <summary>All that `light.glsl` reads.</summary>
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
