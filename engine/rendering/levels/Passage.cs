namespace Engine;

/// <summary>Scenery that passes by outside, as seen from a train: the ground, and the children of this object, which return at the front when they have passed.</summary>
public sealed class Passage : Component
{
    /// <summary>How far the ground is drawn out along the way, for each unit a second.</summary>
    private const float SMEAR = 0.2f;

    private static Passage? _current;

    private float[] _starts = [];
    private float _way;

    /// <summary>Units a second, against this object's forward direction.</summary>
    public float Speed { get; set; } = 42;
    /// <summary>The way after which a child comes again, longer than what is seen. With a length of 1 and no speed, children stay beside the view.</summary>
    public float Length { get; set; } = 144;
    /// <summary>The ground passes at this speed too.</summary>
    public bool MovesGround { get; set; }

    /// <summary>For the shader: how far the ground has passed, and the direction in which it is smeared.</summary>
    internal static Vector4 Passed
    {
        get
        {
            if (_current is not { } passage)
                return default;
            var ahead = passage.Transform.Forward;
            float smear = MathF.Sqrt(1 - 1 / (1 + passage.Speed * SMEAR));
            return new(ahead.X * passage._way, ahead.Z * passage._way, ahead.X * smear, ahead.Z * smear);
        }
    }

    protected override void OnStart() => _starts = [.. Object.Children.Select(child => child.Transform.LocalPosition.Z)];

    protected override void OnDisable()
    {
        if (_current == this)
            _current = null;
    }

    protected override void OnFrame()
    {
        _way += Speed * Time.Delta;
        if (MovesGround)
            _current = this;
        if (Camera.Main is not { } camera)
            return;
        float behind = Transform.ToLocal(camera.Transform.Position).Z - Length / 2;
        for (int i = 0; i < _starts.Length; i++)
        {
            var child = Object.Children[i].Transform;
            float ahead = _starts[i] - _way - behind;
            child.LocalPosition = child.LocalPosition with { Z = behind + ahead - MathF.Floor(ahead / Length) * Length };
        }
    }
}
