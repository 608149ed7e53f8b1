namespace Drossen;

/// <summary>The controller of a level without a script of its own, and the base of the scripts. Those subscribe to what they need after `base.OnCreate()`.</summary>
public class GenericLevel : AbstractLevel;
