namespace Engine;

/// A method that builds the object of this path: `static void Hand(SceneObject o)`.
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class TemplateAttribute(string path) : Attribute
{
    public string Path => path;
}
