namespace Engine;

/// <summary>How a vector given to a body acts: a force for one step of 0.02 s, an impulse, or a change of velocity whatever the mass.</summary>
public enum Push { Force, Impulse, Velocity }
