namespace Drossen.Workbench;

/// A static method `int Run(Arguments)` that the workbench offers by name. It returns 0 when all went well.
[AttributeUsage(AttributeTargets.Method)]
public sealed class CommandAttribute(string name, string use) : Attribute
{
    public string Name => name;
    /// What may follow the name.
    public string Use => use;
}
