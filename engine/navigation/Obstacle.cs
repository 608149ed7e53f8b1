namespace Engine;

/// In the way of walkers while enabled. On a body that moves freely, as the player's does, they keep out of its circle; elsewhere the ground under its colliders is closed to them, though these be on a kinematic body as a locked door's are.
public sealed class Obstacle : Component
{
    private bool _isRound;

    /// Of the circle.
    public float Radius { get; set; } = 1.5f;

    internal Vector2 Middle => new(Transform.Position.X, Transform.Position.Z);
    internal bool Closes => IsActive && !_isRound;

    protected override void OnEnable()
    {
        _isRound = Get<Body>() is { IsKinematic: false };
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
