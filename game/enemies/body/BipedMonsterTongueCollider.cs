namespace Drossen;

/// <summary>Hurts whoever runs into it, each time anew.</summary>
public sealed class BipedMonsterTongueCollider : Component
{
    internal event Action? OnPlayerTriggerEnter;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer == Layers.Number("Player"))
            OnPlayerTriggerEnter?.Invoke();
    }
}
