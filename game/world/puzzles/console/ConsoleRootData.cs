namespace Drossen;

/// What a terminal holds, in one language.
public sealed class ConsoleRootData
{
    public ConsoleDirectoryData rootData = new();
}
