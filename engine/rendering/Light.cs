namespace Engine;

public enum LightKind { Point, Spot }

/// A lamp. A spot shines along its object's forward direction.
public sealed class Light : Component
{
    internal static readonly List<Light> All = [];

    public LightKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float Range { get; set; } = 20;
    /// Of a spot's whole cone, in degrees.
    public float Angle { get; set; } = 50;
    /// Of all spots in view, the strongest one throws them.
    public bool Shadows { get; set; }
    /// How much of a spot's cone is seen in the air.
    public float Dust { get; set; }
    /// Never moves and seldom changes: reckoned into the level's plan of light, where it costs nothing.
    public bool Baked
    {
        get;
        set
        {
            field = value;
            LightPlan.Change();
        }
    }

    /// Its light falls within the view of a camera.
    public bool IsVisible { get; internal set; }

    /// Where it is drawn, and where it shines.
    internal Vector3 Place => Transform.DrawnPosition;
    internal Vector3 Direction => Vector3.TransformNormal(Transform.Forward, Transform.Lag);

    /// Half the breadth of a spot's cone at distance 1.
    internal float Reach => MathF.Tan(MathF.Min(Angle, 160) * MathF.PI / 360);

    protected override void OnEnable()
    {
        All.Add(this);
        if (Baked)
            LightPlan.Change();
    }

    protected override void OnDisable()
    {
        All.Remove(this);
        IsVisible = false;
        if (Baked)
            LightPlan.Change();
    }
}
