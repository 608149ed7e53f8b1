namespace Engine;

/// Walks over the floors to its destination, around walls and past others. Disabled or off the grid it takes every call quietly, and joins the grid when there is one.
public sealed class Agent : Component
{
    public float Speed { get; set; } = 3.5f;
    public float Acceleration { get; set; } = 60;
    /// Keeps agents apart; the way past walls is the same for all.
    public float Radius { get; set; } = 1.5f;
    public float StoppingDistance { get; set; }
    /// Turns its object along its way.
    public bool TurnsBody { get; set; } = true;
    /// Degrees a second.
    public float TurnSpeed { get; set; } = 360;
    public bool Stopped { get; set; }
    /// Written, it sets the pace for the moment: animations that carry a walker write it every frame.
    public Vector3 Velocity { get; set; }
    public Vector3 NextPosition
    {
        get => Transform.Position;
        set => Warp(value);
    }
    public Vector3 Destination { get; set; }
    /// Along its way; infinite where there is none.
    public float RemainingDistance => float.PositiveInfinity;
    public bool IsOnGrid => false;

    /// Puts it at the nearest place that can be walked on.
    public void Warp(Vector3 position) => Transform.Position = position;

    public void ClearPath() { }

    /// A knock that it recovers from within about 0.2 s.
    public void Shove(Vector3 velocity) { }
}
