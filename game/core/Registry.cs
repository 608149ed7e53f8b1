namespace Drossen;

/// <summary>Creates weapons, gadgets and abilities by class name, as catalogs and saved games name them. Other classes are refused.</summary>
public static class Registry<T> where T : class
{
    private static readonly Dictionary<string, Type> _types = typeof(GameData).Assembly.GetTypes()
        .Where(type => !type.IsAbstract && type.IsAssignableTo(typeof(T)) && type.IsAssignableTo(typeof(Component)))
        .ToDictionary(type => type.Name);

    public static IEnumerable<string> Names => _types.Keys;

    public static bool Is<TKind>(string name) => _types.TryGetValue(name, out var type) && type.IsAssignableTo(typeof(TKind));

    /// <summary>None, and a log line, for an unknown name.</summary>
    public static T? Attach(SceneObject o, string name)
    {
        if (_types.TryGetValue(name, out var type))
            return (T)(object)o.Add(type);
        Log.WarnOnce($"There is no {typeof(T).Name} {name}.");
        return null;
    }
}
