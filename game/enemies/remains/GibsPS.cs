namespace Drossen;

/// <summary>A burst of flesh.</summary>
public sealed class GibsPS : BloodBurst;
