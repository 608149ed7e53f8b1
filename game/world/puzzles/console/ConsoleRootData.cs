namespace Drossen;

/// <summary>What a terminal holds, in one language.</summary>
public sealed class ConsoleRootData
{
    public ConsoleDirectoryData rootData = new();
}
