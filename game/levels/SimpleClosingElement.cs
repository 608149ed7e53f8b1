namespace Drossen;

/// <summary>A plain piece of wall.</summary>
public sealed class SimpleClosingElement : AbstractClosingElement;
