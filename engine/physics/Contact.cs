namespace Engine;

/// <summary>What a solid body touches.</summary>
public readonly record struct Contact(Collider Other, Vector3 Point, Vector3 Normal, float Speed);
