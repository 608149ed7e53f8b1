namespace Drossen;

/// Free objects by name, inactive below the pool. Those handed out stay below it unless they are moved, and go with it.
public abstract class ObjectPool : Component
{
    private readonly Dictionary<string, Queue<SceneObject>> _free = [];

    /// What stands before the key in the template's path.
    protected abstract string Folder { get; }

    protected override void OnCreate() => Object.Keep();

    /// Active, and freshly enabled.
    public SceneObject? GetFromPool(string type)
    {
        while (_free.TryGetValue(type, out var free) && free.TryDequeue(out var o))
            if (IsAlive(o))
            {
                o.Active = true;
                return o;
            }
        var made = Templates.Create(Folder + type, Object);
        if (made != null)
            made.Name = type;
        return made;
    }

    public T? GetFromPool<T>(string type) where T : class => GetFromPool(type)?.Get<T>();

    /// Giving back what is free already does nothing.
    public void AddToPool(SceneObject o)
    {
        if (!IsAlive(o) || !o.Active && o.Parent == Object)
            return;
        o.Active = false;
        o.SetParent(Object);
        if (!_free.TryGetValue(o.Name, out var free))
            _free[o.Name] = free = new();
        free.Enqueue(o);
    }

    public void RequestDestroy() => Object.Destroy();
}
