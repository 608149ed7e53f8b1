namespace Drossen;

/// A plain piece of wall.
public sealed class SimpleClosingElement : AbstractClosingElement;
