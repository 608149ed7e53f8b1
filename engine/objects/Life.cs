using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// The one "exists" test: what was destroyed reads as none, through interfaces too.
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
