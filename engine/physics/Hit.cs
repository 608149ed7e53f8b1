namespace Engine;

/// <summary>What a query met: the point on its surface, and how far away.</summary>
public readonly record struct Hit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);
