namespace Drossen;

/// <summary>A pool of objects by template name. Objects in use stay children of the pool unless they are moved, and are destroyed with it.</summary>
public abstract class ObjectPool : Component
{
    private readonly Dictionary<string, Queue<SceneObject>> _free = [];

    /// <summary>The folder of the templates.</summary>
    protected abstract string Folder { get; }

    protected override void OnCreate() => Object.Keep();

    /// <summary>Returns an active object; a new one if none is free.</summary>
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

    /// <summary>Does nothing for an object that is in the pool already.</summary>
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
