namespace Engine;

/// <summary>A thread of light, one that is seen on bright floors too, a beam with a white heart, or lightning.</summary>
public enum LineStyle { Thread, Sight, Beam, Bolt }

/// <summary>Light through points of the world.</summary>
public sealed class Line : Component
{
    internal static readonly List<Line> All = [];

    /// <summary>Changed in place or written anew; drawn as it is at the end of the frame.</summary>
    public List<Vector3> Points { get; set; } = [];
    public float StartWidth { get; set; } = 0.2f;
    public float EndWidth { get; set; } = 0.2f;
    /// <summary>Above 1 it glows.</summary>
    public Color Color { get; set; } = Color.White;
    public LineStyle Style { get; set; }

    protected override void OnEnable() => All.Add(this);
    protected override void OnDisable() => All.Remove(this);
}
