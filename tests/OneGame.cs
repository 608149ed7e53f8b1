namespace Drossen.Tests;

/// <summary>The game's state is static: tests that touch it run one after the other.</summary>
[CollectionDefinition("one game at a time", DisableParallelization = true)]
public class OneGame;
