namespace Engine;

/// <summary>The light that a scene has without any lamp, and its darkness. Scenes without one get that of their level's style, or these values.</summary>
public sealed class Atmosphere : Component
{
    internal static readonly Atmosphere Default = new();
    private static readonly List<Atmosphere> _all = [];

    internal static Atmosphere Current => _all.Count > 0 ? _all[^1] : LightPlan.Style?.Air ?? Default;

    public Color AmbientBelow { get; set; } = new(0.169f, 0.203f, 0.221f);
    public Color AmbientAbove { get; set; } = new(0.244f, 0.278f, 0.295f);
    /// <summary>Faint, from one side over all, with shadows.</summary>
    public Color KeyColor { get; set; } = new(0.256f, 0.295f, 0.317f);
    /// <summary>From the side of the camera, or the walls that it sees are black.</summary>
    public Vector3 KeyDirection { get; set; } = new(0.42f, -1, 0.5f);
    /// <summary>How far the dark stands off, as a part of what the camera sees; 0 is none.</summary>
    public float Fog { get; set; } = 1;
    /// <summary>What things far off fade into.</summary>
    public Color FogColor { get; set; } = Color.Black;

    protected override void OnEnable() => _all.Add(this);
    protected override void OnDisable() => _all.Remove(this);
}
