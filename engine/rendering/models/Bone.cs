namespace Engine;

/// <summary>Turns what hangs on it about its place in the model. Parents come before their children; the first one is "root".</summary>
public sealed record Bone(string Name, int Parent, Vector3 Place);
