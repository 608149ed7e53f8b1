namespace Engine;

/// What a solid body touches.
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed);
