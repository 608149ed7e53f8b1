namespace Engine;

public enum LightKind { Point, Spot }

/// <summary>A lamp. A spot shines along its object's forward direction.</summary>
public sealed class Light : Component
{
    internal static readonly List<Light> All = [];

    public LightKind Kind { get; set; }
    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float Range { get; set; } = 20;
    /// <summary>Of a spot's whole cone, in degrees.</summary>
    public float Angle { get; set; } = 50;
    /// <summary>Of all spots in view, the strongest one throws them.</summary>
    public bool Shadows { get; set; }
    /// <summary>How much of a spot's cone is seen in the air.</summary>
    public float Dust { get; set; }
    /// <summary>Never moves and seldom changes: reckoned into the level's plan of light, where it costs nothing.</summary>
    public bool Baked
    {
        get;
        set
        {
            field = value;
            LightPlan.Change();
        }
    }

    /// <summary>Its light falls within the view of a camera.</summary>
    public bool IsVisible { get; internal set; }

    /// <summary>Where it is drawn, and where it shines.</summary>
    internal Vector3 Place => Transform.DrawnPosition;
    internal Vector3 Direction => Vector3.TransformNormal(Transform.Forward, Transform.Lag);

    /// <summary>Half the breadth of a spot's cone at distance 1.</summary>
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
