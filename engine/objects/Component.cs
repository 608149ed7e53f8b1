/*
 * Carries a component through its life: Create, then TurnOn and TurnOff as often as needed, then
 * End. Create and End take effect once, and TurnOn does nothing before Create or after End. These
 * steps set their flags before they call the hook, so a hook that calls back into the same step
 * finds it already done. The Call overloads run the hooks and log what they throw, so a failing
 * hook neither stops the caller nor undoes the flags. TurnOn also hands the component to
 * HookLists; HookList then reads IsOn, OnSince and Listed to decide whom to call and whom to drop.
 */
namespace Engine;

/// <summary>A thing of the world, on a scene object. Its hooks are called only where a class overrides them.</summary>
public abstract class Component
{
    /// <summary>
    /// The wish only; IsOn tells whether it is in force. A value set before Create calls no hook,
    /// and is read by the next TurnOn.
    /// </summary>
    private bool _enabled = true;
    internal bool IsCreated, IsOn, HasStarted;
    internal long Number;
    /// <summary>
    /// Frame of the last TurnOn. HookList.Call passes over the component until Time.Frame is
    /// greater: turned on in frame 7, it gets its first call in frame 8.
    /// </summary>
    internal long OnSince;
    internal HookTable Hooks = null!;
    /// <summary>
    /// One bit for each HookList that holds it, 1 &lt;&lt; (int)hook, which prevents a second
    /// entry. For Frame, number 6, that is 64.
    /// </summary>
    internal int Listed;

    public SceneObject Object { get; internal set; } = null!;
    public Transform Transform => Object.Transform;
    public bool IsDestroyed { get; internal set; }
    internal bool IsDoomed;

    /// <summary>On, on an active object.</summary>
    public bool IsActive => IsOn;

    /// <summary>Disabling ends no routine.</summary>
    public bool Enabled
    {
        get => _enabled;
        set
        {
            if (_enabled == value)
                return;
            _enabled = value;
            if (!value)
                TurnOff();
            else if (Object is { IsActive: true })
                TurnOn();
        }
    }

    public T? Get<T>() where T : class => Object.Get<T>();
    public T? GetAbove<T>() where T : class => Object.GetAbove<T>();
    public T? GetBelow<T>(bool inactive = false) where T : class => Object.GetBelow<T>(inactive);

    /// <summary>Runs it at once up to its first wait.</summary>
    public Routine Run(IEnumerator<Wait> steps) => Routines.Start(this, steps);

    public void Stop(Routine? routine) => routine?.End();

    public void StopAll() => Routines.EndAll(this);

    /// <summary>At the end of the frame.</summary>
    public void Destroy() => Destruction.Doom(this);

    protected virtual void OnCreate() { }
    protected virtual void OnEnable() { }
    protected virtual void OnStart() { }
    protected virtual void OnPhysics() { }
    protected virtual void OnFrame() { }
    protected virtual void OnLateFrame() { }
    protected virtual void OnDisable() { }
    protected virtual void OnDestroy() { }
    protected virtual void OnVisible() { }
    protected virtual void OnInvisible() { }
    protected virtual void OnTriggerEnter(Collider other) { }
    protected virtual void OnTriggerStay(Collider other) { }
    protected virtual void OnTriggerExit(Collider other) { }
    protected virtual void OnContact(Contact contact) { }
    protected virtual void OnContactEnd(Collider other) { }

    /// <summary>The object has just become active; before the enable hooks.</summary>
    internal virtual void OnActivated() { }

    internal virtual void OnLayerChanged() { }

    /// <summary>A component beside it overrides a hook that none did before.</summary>
    internal virtual void OnHooksChanged() { }

    internal void Create()
    {
        if (IsCreated || IsDestroyed)
            return;
        IsCreated = true;
        Call(Hook.Create);
    }

    internal void TurnOn()
    {
        if (IsOn || !_enabled || IsDestroyed || !IsCreated)
            return;
        IsOn = true;
        OnSince = Time.Frame;
        HookLists.Add(this);
        Call(Hook.Enable);
    }

    internal void TurnOff()
    {
        if (!IsOn)
            return;
        // The lists are not touched here: HookList checks IsOn before a call, and its Merge drops
        // the entry and clears the bit.
        IsOn = false;
        Call(Hook.Disable);
    }

    internal void End()
    {
        if (IsDestroyed)
            return;
        // Must come before IsDestroyed is set: the disable hook still sees a living component, and
        // GameEvent handlers on it still run. In the destroy hook they are already passed over.
        TurnOff();
        Routines.EndAll(this);
        IsDestroyed = true;
        // One that never had its create hook gets no destroy hook either.
        if (IsCreated)
            Call(Hook.Destroy);
    }

    internal void Call(Hook hook)
    {
        try
        {
            // Hooks that take an argument have no case here and would be ignored without a word;
            // they go through the other overloads.
            switch (hook)
            {
                case Hook.Create: OnCreate(); break;
                case Hook.Enable: OnEnable(); break;
                case Hook.Disable: OnDisable(); break;
                case Hook.Destroy: OnDestroy(); break;
                case Hook.Start: OnStart(); break;
                case Hook.Physics: OnPhysics(); break;
                case Hook.Frame: OnFrame(); break;
                case Hook.LateFrame: OnLateFrame(); break;
                case Hook.Visible: OnVisible(); break;
                case Hook.Invisible: OnInvisible(); break;
            }
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    internal void Call(Hook hook, Collider other)
    {
        try
        {
            switch (hook)
            {
                case Hook.TriggerEnter: OnTriggerEnter(other); break;
                case Hook.TriggerStay: OnTriggerStay(other); break;
                case Hook.TriggerExit: OnTriggerExit(other); break;
                case Hook.ContactEnd: OnContactEnd(other); break;
            }
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    internal void Call(Contact contact)
    {
        try
        {
            OnContact(contact);
        }
        catch (Exception e)
        {
            Report(e);
        }
    }

    private void Report(Exception e) => Log.Error($"{GetType().Name} on {Object.Name}: {e}");
}
