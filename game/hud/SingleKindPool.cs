namespace Drossen;

/// <summary>Free objects of one kind, inactive below the pool. The one that was given back first comes out first.</summary>
public abstract class SingleKindPool<T> : Component where T : Component
{
    private readonly Queue<T> _availableObjects = [];

    protected abstract string Template { get; }

    protected override void OnCreate()
    {
        Object.Keep();
        EventManager.OnLeavingGame.Add(Object.Destroy);
    }

    public T GetFromPool()
    {
        if (_availableObjects.Count == 0)
            IncreaseObjects();
        var free = _availableObjects.Dequeue();
        free.Object.Active = true;
        return free;
    }

    /// <summary>Giving back what is free already does nothing.</summary>
    public void AddToPool(T o)
    {
        if (!IsAlive(o) || _availableObjects.Contains(o))
            return;
        o.Object.Active = false;
        o.Object.SetParent(Object, keepWorld: false);
        _availableObjects.Enqueue(o);
    }

    public void IncreaseObjects() => AddToPool(Templates.Create<T>(Template, Object)!);
}
