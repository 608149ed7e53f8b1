namespace Engine;

/// <summary>Nothing can be drawn here, and the message says what the system or the driver gave as the reason.</summary>
public sealed class GraphicsException(string message, Exception? inner = null) : Exception(message, inner);
