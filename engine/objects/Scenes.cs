/*
 * Keeps the scene builders and the roots of the object tree, and searches that tree depth first.
 * Load only notes a name; at the end of the frame the loop calls Change, which removes the old
 * roots, builds the new ones as a template, activates them and raises Loaded. Kept roots live
 * through Change but not through Reset.
 */
namespace Engine;

public static class Scenes
{
    private static readonly Dictionary<string, Action> _builders = [];
    /// <summary>
    /// Null while no change is asked for.
    /// </summary>
    private static string? _next;
    internal static readonly List<SceneObject> RootList = [];

    public static string Current { get; private set; } = "";
    /// <summary>In game seconds.</summary>
    internal static double Began { get; private set; }
    public static IReadOnlyList<SceneObject> Roots => RootList;
    public static IEnumerable<string> Names => _builders.Keys;

    /// <summary>The new scene's objects exist, and their creation and enable hooks have run.</summary>
    public static event Action? Loaded;

    public static void Register(string name, Action build) => _builders[name] = build;

    public static bool Exists(string name) => _builders.ContainsKey(name);

    /// <summary>After the current frame. What was asked for last counts.</summary>
    public static void Load(string name)
    {
        // Checked here so that Change can index _builders directly; names are never taken out
        // again.
        if (_builders.ContainsKey(name))
            _next = name;
        else
            Log.Error($"There is no scene {name}.");
    }

    /// <summary>The first active object of this name, or at this path.</summary>
    public static SceneObject? Find(string path)
    {
        // The first part may lie anywhere in the tree and must be active. The rest goes through
        // Child, one level a part, and may be inactive.
        int slash = path.IndexOf('/');
        if (slash < 0)
            return Find(RootList, path);
        return Find(RootList, path[..slash])?.Child(path[(slash + 1)..]);
    }

    private static SceneObject? Find(List<SceneObject> objects, string name)
    {
        foreach (var o in objects)
        {
            // Leaves out everything below as well.
            if (!o.IsActive || o.IsDoomed)
                continue;
            if (o.Name == name)
                return o;
            if (Find(o.ChildList, name) is { } found)
                return found;
        }
        return null;
    }

    public static SceneObject? FindTagged(string tag) => FindTagged(RootList, tag);

    private static SceneObject? FindTagged(List<SceneObject> objects, string tag)
    {
        foreach (var o in objects)
        {
            if (!o.IsActive || o.IsDoomed)
                continue;
            if (o.Tag == tag)
                return o;
            if (FindTagged(o.ChildList, tag) is { } found)
                return found;
        }
        return null;
    }

    public static T? First<T>(bool inactive = false) where T : class
    {
        foreach (var root in RootList)
            if (root.GetBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    public static List<T> All<T>(bool inactive = false) where T : class
    {
        List<T> found = [];
        All(found, inactive);
        return found;
    }

    /// <summary>For who looks again and again: the list is cleared first.</summary>
    public static void All<T>(List<T> found, bool inactive = false) where T : class
    {
        found.Clear();
        foreach (var root in RootList)
            root.Collect(found, inactive);
    }

    internal static void AddRoot(SceneObject o) => RootList.Add(o);

    /// <summary>Old objects go before new ones are made; kept roots stay, with all below them.</summary>
    internal static bool Change()
    {
        if (_next is not { } name)
            return false;
        // Cleared before any builder or hook runs, so that a Load from one of them stays for the
        // next call.
        _next = null;
        Navigation.Forget();
        foreach (var root in RootList.ToArray())
            if (!root.IsKept)
                root.Destroy();
        // The order counts: objects are destroyed first, then the sweeps can drop their ended
        // routines and the handlers of their components.
        Destruction.Carry();
        Routines.Sweep();
        Listened.Sweep();
        (Current, Began) = (name, Time.Now);
        // New roots are appended, so those past this count are the new ones: with 2 kept and 3
        // built, places 2 to 4 are activated. They go in together, so all are created before any
        // is enabled.
        int kept = RootList.Count;
        Templates.Build(_builders[name]);
        SceneObject.Activate([.. RootList.Skip(kept)]);
        Loaded?.Invoke();
        return true;
    }

    internal static void Reset()
    {
        // Kept roots go too, while registered builders stay.
        foreach (var root in RootList.ToArray())
            root.Destroy();
        Destruction.Carry();
        RootList.Clear();
        _next = null;
        (Current, Began) = ("", 0);
        Loaded = null;
    }
}
