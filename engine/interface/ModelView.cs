namespace Engine;

/// <summary>Shows the models below its object as an eye there sees them: x to the right, y up, z away from it. They wear its object's layer, and a light of their own.</summary>
public sealed class ModelView : SceneView
{
    /// <summary>Far from any level, whose lamps would shine on the models.</summary>
    private static readonly Vector3 _studio = new(-4000, 0, -4000);

    /// <summary>Across the picture, for a coarse one; 0 for one as sharp as the screen.</summary>
    public int Blocks { get; set; }
    /// <summary>Vertical, in degrees.</summary>
    public float FieldOfView { get; set; } = 60;

    protected override void OnCreate()
    {
        if (Canvas.Of(Object) is { } canvas)
            canvas.Transform.Position = _studio;
        Object.SetLayerBelow(Layers.Interface);
        Eye = Object.AddChild("Eye").Add<Camera>();
        (Eye.Layers, Eye.HasFog) = (1 << Layers.Interface, false);
        var effects = Eye.Object.Add<ScreenEffects>();
        effects.Film.Enabled = effects.Bloom.Enabled = true;
        effects.Bloom.Strength = 0.35f;
        (effects.Pixelation.Enabled, effects.Pixelation.Strength) = (Blocks > 0, Blocks);
        effects.Dither.Enabled = Blocks > 0;
        AddLight(new(-20, 35, 0), new(1, 0.93f, 0.8f), 18);
        AddLight(new(60, 0, 30), new(0.35f, 0.9f, 1), 8);
    }

    private void AddLight(Vector3 place, Color color, float intensity)
    {
        var light = Object.AddChild("Light").Add<Light>();
        light.Transform.LocalPosition = place;
        (light.Color, light.Intensity, light.Range) = (color, intensity, 120);
    }

    protected override void OnLateFrame()
    {
        base.OnLateFrame();
        Eye.FieldOfView = FieldOfView;
    }
}
