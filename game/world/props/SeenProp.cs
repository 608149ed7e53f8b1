namespace Drossen;

/// <summary>Does something for as long as somebody can see it, and stops in the middle of it.</summary>
public abstract class SeenProp : Component
{
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    private Routine? _act;

    protected abstract IEnumerator<Wait> Act();

    private protected void WaitToBeSeen()
    {
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(() => _act = Run(Act()));
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => Stop(_act));
    }
}
