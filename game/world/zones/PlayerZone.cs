namespace Drossen;

/// <summary>A place that tells when the player comes and goes.</summary>
public abstract class PlayerZone : Component
{
    protected abstract void Enter();
    protected abstract void Exit();

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer == Layers.Number("Player"))
            Enter();
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Layer == Layers.Number("Player"))
            Exit();
    }
}
