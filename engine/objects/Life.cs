using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>`IsAlive`, the test whether an object or component exists: false for null and for what was destroyed, also through an interface.</summary>
public static class Life
{
    public static bool IsAlive([NotNullWhen(true)] object? x) => x switch
    {
        null => false,
        Component component => !component.IsDestroyed,
        SceneObject o => !o.IsDestroyed,
        _ => true,
    };
}
