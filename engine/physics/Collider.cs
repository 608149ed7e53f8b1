namespace Engine;

/// A shape that others touch. It belongs to the nearest body on its object or above; without one it stands still unless moved by position.
public abstract class Collider : Component
{
    public bool IsTrigger { get; set; }
    /// Of a pair the greater one counts.
    public float Friction { get; set; }
    public Body? Body => Object.GetAbove<Body>();
    public Bounds Bounds => default;
}
