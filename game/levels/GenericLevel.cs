namespace Drossen;

/// The controller of a level without a script of its own, and the base of the scripts. Those subscribe to what they need after `base.OnCreate()`.
public class GenericLevel : AbstractLevel;
