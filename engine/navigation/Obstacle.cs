namespace Engine;

/// <summary>In the way of walkers while enabled. On a body that moves freely, as the player's does, they keep out of its circle; elsewhere the ground under its colliders is closed to them, though these be on a kinematic body as a locked door's are.</summary>
public sealed class Obstacle : Component
{
    private const float FASTEST = 25;       // whoever throws himself past is not held

    private bool _isRound;
    private Body? _body;

    /// <summary>Of the circle.</summary>
    public float Radius { get; set; } = 1.5f;

    internal Vector2 Middle => new(Transform.Position.X, Transform.Position.Z);
    internal bool Closes => IsActive && !_isRound;

    /// <summary>By something heavy that lies that way: he gets on slowly, and is pressed out where he stands in it.</summary>
    internal void HoldBack(Vector2 way, float weight)
    {
        if (weight <= 0 || !IsAlive(_body))
            return;
        const float HELD = 0.3f, PRESSED = 0.8f;
        float depth = way.Length();
        way /= depth;
        var velocity = _body.Velocity;
        float toward = velocity.X * way.X + velocity.Z * way.Y;
        if (toward > FASTEST)
            return;
        float slower = weight * (Math.Max(0, toward) * HELD + depth * PRESSED);
        _body.Velocity = velocity - new Vector3(way.X, 0, way.Y) * slower;
    }

    protected override void OnEnable()
    {
        _body = Get<Body>();
        _isRound = _body is { IsKinematic: false };
        if (_isRound)
            Crowd.Join(this);
        else
            Reopen();
    }

    protected override void OnDisable()
    {
        if (_isRound)
            Crowd.Leave(this);
        else
            Reopen();
    }

    private void Reopen() => Object.TellBelow<Collider>(static collider => collider.ForgetGround());
}
