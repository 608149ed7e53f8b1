using System.Reflection;

namespace Engine;

/// <summary>Objects that code builds by path.</summary>
public static class Templates
{
    private static readonly Dictionary<string, Action<SceneObject>> _builders = [];
    private static readonly Dictionary<string, Func<string, Action<SceneObject>?>> _providers = [];
    private static int _depth;

    /// <summary>Hooks wait until the outermost template or scene is complete.</summary>
    internal static bool IsBuilding => _depth > 0;

    public static IEnumerable<string> Paths => _builders.Keys;
    public static bool Exists(string path) => Find(path) != null;

    public static void Register(string path, Action<SceneObject> build) => _builders[path] = build;

    /// <summary>Templates below a folder that are looked for when somebody asks for them.</summary>
    public static void Provide(string folder, Func<string, Action<SceneObject>?> find) => _providers[folder] = find;

    private static Action<SceneObject>? Find(string path) =>
        _builders.GetValueOrDefault(path) ?? (_providers.GetValueOrDefault(path[..(path.IndexOf('/') + 1)]) is { } find ? find(path) : null);

    /// <summary>Takes every method marked as a template or a scene.</summary>
    public static void Register(Assembly assembly)
    {
        foreach (var type in assembly.GetTypes())
            foreach (var method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
            {
                foreach (var template in method.GetCustomAttributes<TemplateAttribute>())
                    Register(template.Path, method.CreateDelegate<Action<SceneObject>>());
                foreach (var scene in method.GetCustomAttributes<SceneAttribute>())
                    Scenes.Register(scene.Name, method.CreateDelegate<Action>());
            }
    }

    /// <summary>Returns the finished object, its creation and enable hooks run; none, and one log line, for an unknown path.</summary>
    public static SceneObject? Create(string path, SceneObject? parent = null)
    {
        if (Find(path) is not { } build)
        {
            Log.WarnOnce($"There is no template {path}.");
            return null;
        }
        SceneObject o;
        _depth++;
        try
        {
            string name = path[(path.LastIndexOf('/') + 1)..];
            o = parent == null ? new(name) : parent.AddChild(name);
            build(o);
        }
        finally
        {
            _depth--;
        }
        if (!IsBuilding && (parent == null || parent.IsActive))
            o.Activate();
        return o;
    }

    public static T? Create<T>(string path, SceneObject? parent = null) where T : class => Create(path, parent)?.Get<T>();

    internal static void Build(Action build)
    {
        _depth++;
        try
        {
            build();
        }
        finally
        {
            _depth--;
        }
    }
}
