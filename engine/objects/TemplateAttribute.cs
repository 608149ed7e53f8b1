namespace Engine;

/// <summary>A method that builds the object of this path: `static void Hand(SceneObject o)`.</summary>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}
