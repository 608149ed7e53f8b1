namespace Drossen;

/// <summary>Tells when the renderer on its object comes into sight, and when it leaves it.</summary>
public sealed class VisibleInvisibleTrigger : Component
{
    public readonly GameEvent OnCustomBecameVisible = new(), OnCustomBecameInvisible = new();

    protected override void OnVisible() => OnCustomBecameVisible.Dispatch();
    protected override void OnInvisible() => OnCustomBecameInvisible.Dispatch();
}
