namespace Engine;

/// Closes the ground under its object's colliders and those below it to walkers, while enabled.
public sealed class Obstacle : Component;
