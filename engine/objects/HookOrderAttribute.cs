namespace Engine;

/// <summary>Components of a class with a lower number get their hooks earlier in each frame; the others have 0.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class HookOrderAttribute(int order) : Attribute
{
    public int Order => order;
}
