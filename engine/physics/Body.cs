namespace Engine;

/// Moves its object, with all colliders on it and below. Deactivated, it comes back at rest.
public sealed class Body : Component
{
    public float Mass { get; set; } = 1;
    /// The share of its velocity that it loses in a second.
    public float Drag { get; set; }
    public float AngularDrag { get; set; } = 0.05f;
    public bool UseGravity { get; set; } = true;
    /// Moved by position only; pushes others, and nothing pushes it.
    public bool IsKinematic { get; set; }
    public Vector3 Velocity { get; set; }
    /// Radians a second.
    public Vector3 AngularVelocity { get; set; }
    public Axes FreezePosition { get; set; }
    public Axes FreezeRotation { get; set; }
    public bool IsSleeping => false;

    public void Push(Vector3 push, Push kind = Engine.Push.Force) { }

    /// About the world's axes, or its own.
    public void Spin(Vector3 spin, Push kind = Engine.Push.Force, bool ownAxes = false) { }

    /// Away from the centre: the whole force there, none from the radius on.
    public void PushFrom(Vector3 center, float force, float radius) { }

    public void Sleep() { }
    public void Wake() { }

    /// No velocity, no turning.
    public void Stop() { }
}
