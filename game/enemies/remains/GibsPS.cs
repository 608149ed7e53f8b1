namespace Drossen;

/// A burst of flesh.
public sealed class GibsPS : BloodBurst;
