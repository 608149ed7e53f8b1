namespace Drossen;

/// <summary>Reports everybody who enters or leaves its volume.</summary>
public sealed class DoorSensor : Component
{
    public readonly GameEvent<SceneObject> OnTriggerStart = new(), OnTriggerStop = new();

    protected override void OnTriggerEnter(Collider other) => OnTriggerStart.Dispatch(other.Object);
    protected override void OnTriggerExit(Collider other) => OnTriggerStop.Dispatch(other.Object);
}
