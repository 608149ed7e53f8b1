namespace Engine;

/// How a vector given to a body acts: a force for one step of 0.02 s, an impulse, or a change of velocity whatever the mass.
public enum Push { Force, Impulse, Velocity }
