namespace Drossen;

/// <summary>Singletons: creates a component from its template on first use, and again after it was destroyed.</summary>
public static class Single
{
    public static T Of<T>(ref T? instance, string? template = null) where T : Component, new()
    {
        if (IsAlive(instance))
            return instance;
        instance = template == null ? new SceneObject(typeof(T).Name).Add<T>() : Templates.Create<T>(template);
        return instance ?? throw new InvalidOperationException($"The template {template} holds no {typeof(T).Name}.");
    }
}
