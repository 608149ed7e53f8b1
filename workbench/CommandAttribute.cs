namespace Drossen.Workbench;

/// <summary>A static method `int Run(Arguments)` that the workbench offers by name. It returns 0 when all went well.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class CommandAttribute(string name, string use) : Attribute
{
    public string Name => name;
    /// <summary>What may follow the name.</summary>
    public string Use => use;
}
