namespace Drossen;

/// <summary>Tells a room's script that the player has walked in, once.</summary>
public sealed class WaveTrigger : Component
{
    public readonly GameEvent OnPlayerEnter = new();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != Layers.Number("Player"))
            return;
        OnPlayerEnter.Dispatch();
        Object.Destroy();
    }
}
