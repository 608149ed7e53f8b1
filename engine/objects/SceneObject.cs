/*
 * Builds the tree of objects and takes it through activation, deactivation and destruction,
 * running the hooks of its components on the way. Active is an object's own switch, while IsActive
 * also needs its ancestors to be on. Activation makes two passes, Awaken and then TurnOn;
 * deactivation marks the tree with SetInactive before TurnOff runs. Hooks may change the tree
 * during these walks, so the loops check state and places again after each call. Destroy hands
 * over to Destruction, and End does the removal.
 */
namespace Engine;

/// <summary>A named thing in the scene: a place, ordered children and components.</summary>
public sealed class SceneObject
{
    /// <summary>
    /// Objects that got a new parent during an activation and stayed active; the outermost Activate
    /// turns them on at its end.
    /// </summary>
    private static readonly List<SceneObject> _moved = [];
    /// <summary>
    /// How many Activate calls are nested at the moment.
    /// </summary>
    private static int _activations;
    private static long _lastNumber;

    private readonly List<Component> _components = [];
    private bool _active = true;
    internal readonly List<SceneObject> ChildList = [];
    internal readonly long Number = ++_lastNumber;
    internal bool IsDoomed, IsKept;
    internal int RoutineCount;
    /// <summary>All hooks that any component here has ever overridden.</summary>
    internal int Hooks;

    /// <summary>A root of the current scene, or of the template that is being built.</summary>
    public SceneObject(string name) : this(name, null) { }

    private SceneObject(string name, SceneObject? parent)
    {
        Name = name;
        Transform = new(this);
        Parent = parent;
        if (parent != null)
        {
            parent.ChildList.Add(this);
            Layer = parent.Layer;
        }
        else
            Scenes.AddRoot(this);
        // Set without Activate, as there are no components yet whose hooks would have to run. In a
        // template the object stays inactive.
        if (!Templates.IsBuilding && (parent == null || parent.IsActive))
            IsActive = true;
    }

    public string Name { get; set; }
    public string Tag { get; set; } = "";
    public int Layer
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            foreach (var component in _components)
                component.OnLayerChanged();
        }
    }

    public Transform Transform { get; }
    public SceneObject? Parent { get; private set; }
    public IReadOnlyList<SceneObject> Children => ChildList;
    public IReadOnlyList<Component> Components => _components;
    public bool IsDestroyed { get; private set; }
    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>Active, with all its ancestors.</summary>
    public bool IsActive { get; private set; }

    public bool Active
    {
        get => _active;
        set
        {
            if (_active == value)
                return;
            _active = value;
            // In a template only the switch is stored; Awaken reads it when the built tree is
            // activated.
            if (IsDestroyed || Templates.IsBuilding && !IsActive)
                return;
            if (!value)
                Deactivate();
            else if (Parent == null || Parent.IsActive)
                Activate();
        }
    }

    /// <summary>
    /// Follows Parent, so SetParent must leave the old list before it changes Parent and join the
    /// new one after.
    /// </summary>
    private List<SceneObject> Siblings => Parent?.ChildList ?? Scenes.RootList;

    /// <summary>On the layer of its parent.</summary>
    public SceneObject AddChild(string name) => new(name, this);

    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent)
            return;
        // Starts at the new parent itself, so an object can't become its own parent either. It
        // throws before anything has changed.
        for (var p = parent; p != null; p = p.Parent)
            if (p == this)
                throw new ArgumentException($"{Name} can't hang below itself.");
        // Read before the move, since these world values depend on the old parent.
        var (position, rotation) = keepWorld ? (Transform.Position, Transform.Rotation) : default;
        var scale = keepWorld ? Transform.Scale : default;
        Siblings.Remove(this);
        Parent = parent;
        Siblings.Add(this);
        Transform.SetStale();
        TellBelow<Body>(static body => body.ForgetSettings());
        if (keepWorld)
        {
            // World scale 6 below a parent of scale 2 gives local scale 3; a root divides by 1.
            var above = parent?.Transform.Scale ?? Vector3.One;
            Transform.LocalScale = new(Ratio(scale.X, above.X), Ratio(scale.Y, above.Y), Ratio(scale.Z, above.Z));
            Transform.Rotation = rotation;
            Transform.Position = position;
        }
        if (Templates.IsBuilding && !IsActive)
            return;
        // The new place may switch the object on or off. If it stays active during an activation,
        // the running walk may miss it in its new place, so it goes to _moved.
        bool active = _active && (parent == null || parent.IsActive);
        if (!active)
            Deactivate();
        else if (!IsActive)
            Activate();
        else if (_activations > 0)
            _moved.Add(this);
    }

    /// <summary>
    /// Equal values give exactly 1, also 0 and 0. Below a parent scale of 0 the value is kept, not
    /// divided into infinity.
    /// </summary>
    private static float Ratio(float a, float b) => a == b ? 1 : b == 0 ? a : a / b;

    public T Add<T>() where T : Component, new() => (T)Add(new T());

    public Component Add(Type type) => Add((Component)Activator.CreateInstance(type)!);

    private Component Add(Component component)
    {
        component.Object = this;
        // One above the last, so numbers rise along the list even after removals: with 0 and 2
        // left, the next is 3.
        component.Number = _components.Count == 0 ? 0 : _components[^1].Number + 1;
        component.Hooks = HookTable.Of(component.GetType());
        _components.Add(component);
        Learn(component.Hooks.Overridden);
        // On an inactive object no hooks run here; Awaken and TurnOn make up for it when the
        // object is activated.
        if (IsActive)
        {
            component.Create();
            if (!IsActive)
                return component;           // it has hidden itself
            component.OnActivated();
            component.TurnOn();
        }
        return component;
    }

    private void Learn(int hooks)
    {
        // Components are told only when a new bit appears: 01 with 11 tells them, 11 with 01 does
        // not. Bits stay when a component is removed.
        if ((Hooks | hooks) == Hooks)
            return;
        Hooks |= hooks;
        foreach (var component in _components)
            component.OnHooksChanged();
    }

    internal void Remove(Component component)
    {
        // False for a component that is not in the list, which keeps End from running for it here.
        if (!_components.Remove(component))
            return;
        component.End();
    }

    /// <summary>Skips what waits for destruction, as all look-ups by type do.</summary>
    public T? Get<T>() where T : class
    {
        foreach (var component in _components)
            if (component is T found && !component.IsDoomed)
                return found;
        return null;
    }

    public T? GetAbove<T>() where T : class
    {
        // Starts with this object, and looks at inactive ancestors too.
        for (var o = this; o != null; o = o.Parent)
            if (o.Get<T>() is { } found)
                return found;
        return null;
    }

    public T? GetBelow<T>(bool inactive = false) where T : class
    {
        // Cuts off the whole branch, so an active search never looks below an inactive object.
        if (IsDoomed || !inactive && !IsActive)
            return null;
        if (Get<T>() is { } own)
            return own;
        foreach (var child in ChildList)
            if (child.GetBelow<T>(inactive) is { } found)
                return found;
        return null;
    }

    public List<T> All<T>() where T : class
    {
        List<T> found = [];
        foreach (var component in _components)
            if (component is T match && !component.IsDoomed)
                found.Add(match);
        return found;
    }

    public List<T> AllBelow<T>(bool inactive = false) where T : class
    {
        List<T> found = [];
        Collect(found, inactive);
        return found;
    }

    internal void Collect<T>(List<T> found, bool inactive) where T : class
    {
        // Adds to the list without clearing it, so that Scenes.All can gather from one root after
        // another.
        if (IsDoomed || !inactive && !IsActive)
            return;
        foreach (var component in _components)
            if (component is T match && !component.IsDoomed)
                found.Add(match);
        foreach (var child in ChildList)
            child.Collect(found, inactive);
    }

    /// <summary>Here and below, inactive ones too; makes no garbage.</summary>
    internal void TellBelow<T>(Action<T> what) where T : Component
    {
        // Doomed components are told too. The action must not add or remove components or
        // children, since foreach would throw.
        foreach (var component in _components)
            if (component is T match)
                what(match);
        foreach (var child in ChildList)
            child.TellBelow(what);
    }

    /// <summary>By name or path ("Misc/Exit"), direct children first.</summary>
    public SceneObject? Child(string path)
    {
        // "Misc/Exit" looks for a child Misc, then for Exit among its children. Only the first
        // Misc is tried: without an Exit there the result is null, even if a second Misc has one.
        int slash = path.IndexOf('/');
        string name = slash < 0 ? path : path[..slash];
        foreach (var child in ChildList)
            if (child.Name == name && !child.IsDoomed)
                return slash < 0 ? child : child.Child(path[(slash + 1)..]);
        return null;
    }

    public void SetLayerBelow(int layer)
    {
        Layer = layer;
        foreach (var child in ChildList)
            child.SetLayerBelow(layer);
    }

    /// <summary>Survives scene loads, with all below it.</summary>
    public void Keep() => IsKept = true;

    public void Destroy() => Destruction.Doom(this);

    public void Destroy(float seconds) => Destruction.Doom(this, seconds);

    public override string ToString() => Name;

    internal void Activate() => Activate([this]);

    /// <summary>Creation hooks of whole trees, parent first; then their enable hooks, also of what has moved elsewhere meanwhile.</summary>
    internal static void Activate(ReadOnlySpan<SceneObject> roots)
    {
        _activations++;
        // All roots are awakened before any is turned on, so enable hooks find the other trees
        // created.
        foreach (var root in roots)
            root.Awaken();
        foreach (var root in roots)
            root.TurnOn();
        if (--_activations > 0)
            return;
        // By index, because a hook may start another activation, which goes through this list
        // itself and empties it; the loop then just ends.
        for (int i = 0; i < _moved.Count; i++)
            _moved[i].TurnOn();
        _moved.Clear();
    }

    private void Awaken()
    {
        if (!_active || IsDestroyed)
            return;
        // An object can be active already, such as a child made by a creation hook of its parent.
        // Its components have been told by Add, so OnActivated is not repeated.
        bool fresh = !IsActive;
        IsActive = true;
        // Count is read anew each time, so components added by a hook are reached; the loop stops
        // once a hook hides the object.
        for (int i = 0; i < _components.Count && IsActive; i++)
        {
            _components[i].Create();
            if (fresh)
                _components[i].OnActivated();
        }
        EachChild(active: true, static child => child.Awaken());
    }

    /// <summary>While this object stays as it is. Hooks may move children away meanwhile: none of the others is left out.</summary>
    private void EachChild(bool active, Action<SceneObject> act)
    {
        // If the child has left its place, the walk starts over: when A leaves A, B, C, B slips to
        // place 0 and would be skipped. Children may thus be visited twice, and the action must
        // bear that.
        for (int i = 0; i < ChildList.Count && IsActive == active; i++)
        {
            var child = ChildList[i];
            act(child);
            if (i >= ChildList.Count || ChildList[i] != child)
                i = -1;
        }
    }

    private void TurnOn()
    {
        for (int i = 0; i < _components.Count && IsActive; i++)
            _components[i].TurnOn();
        EachChild(active: true, static child =>
        {
            if (child.IsActive)
                child.TurnOn();
        });
    }

    private void Deactivate()
    {
        // The whole tree is marked inactive before the first disable hook, so no hook sees a half
        // active tree below this object.
        SetInactive();
        TurnOff();
    }

    private void SetInactive()
    {
        // Below an inactive object there is nothing left to mark.
        if (!IsActive)
            return;
        IsActive = false;
        Routines.EndAll(this);
        foreach (var child in ChildList)
            child.SetInactive();
    }

    private void TurnOff()
    {
        // Checked for each component, as a hook may activate the object again; the rest then stay
        // on.
        for (int i = 0; i < _components.Count; i++)
            if (!IsActive)
                _components[i].TurnOff();
        EachChild(active: false, static child =>
        {
            if (!child.IsActive)
                child.TurnOff();
        });
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        // Deactivation comes first, so its hooks still find IsDestroyed false. Only this object
        // leaves its list of siblings; those below stay linked to their destroyed parents.
        if (IsActive)
            Deactivate();
        EndBelow();
        Siblings.Remove(this);
    }

    private void EndBelow()
    {
        IsDoomed = IsDestroyed = true;
        for (int i = 0; i < _components.Count; i++)
            _components[i].End();
        // A copy, so that hooks run by End can change the list of children.
        foreach (var child in ChildList.ToArray())
            child.EndBelow();
    }
}
