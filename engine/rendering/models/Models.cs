namespace Engine;

/// All models by name.
public static class Models
{
    private static readonly Dictionary<string, Model> _all = [];

    /// Always one and the same object for a name; a visible stand-in where there is no recipe.
    public static Model Get(string name)
    {
        if (!_all.TryGetValue(name, out var model))
            _all[name] = model = new(name);
        return model;
    }
}
