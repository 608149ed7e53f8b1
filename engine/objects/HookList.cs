namespace Engine;

/// <summary>The components that override one hook: by class order, then object, then place on the object.</summary>
internal sealed class HookList(Hook hook)
{
    private List<Component> _items = [], _spare = [];
    private readonly List<Component> _added = [];

    internal void Add(Component component)
    {
        int bit = 1 << (int)hook;
        if ((component.Listed & bit) != 0)
            return;
        component.Listed |= bit;
        _added.Add(component);
    }

    /// <summary>What became active during a frame is called from the next one on.</summary>
    internal void Call()
    {
        foreach (var component in _items)
            if (component.IsOn && component.OnSince < Time.Frame)
                component.Call(hook);
    }

    /// <summary>Start hooks come once, and leave the list.</summary>
    internal void CallOnce()
    {
        foreach (var component in _items)
            if (component.IsOn && !component.HasStarted)
            {
                component.HasStarted = true;
                component.Call(hook);
            }
        foreach (var component in _items)
        {
            component.Listed &= ~(1 << (int)hook);
            if (component.IsOn && !component.HasStarted)
                Add(component);         // off when its turn came, and on again
        }
        _items.Clear();
    }

    internal void Merge()
    {
        if (_added.Count > 0)
            _added.Sort(Compare);
        _spare.Clear();
        int next = 0;
        foreach (var component in _items)
        {
            while (next < _added.Count && Compare(_added[next], component) < 0)
                Keep(_added[next++]);
            Keep(component);
        }
        while (next < _added.Count)
            Keep(_added[next++]);
        _added.Clear();
        (_items, _spare) = (_spare, _items);
    }

    internal void Clear()
    {
        _items.Clear();
        _added.Clear();
    }

    private void Keep(Component component)
    {
        if (component.IsOn)
            _spare.Add(component);
        else
            component.Listed &= ~(1 << (int)hook);
    }

    private static int Compare(Component a, Component b)
    {
        int order = a.Hooks.Order.CompareTo(b.Hooks.Order);
        if (order == 0)
            order = a.Object.Number.CompareTo(b.Object.Number);
        return order != 0 ? order : a.Number.CompareTo(b.Number);
    }
}
