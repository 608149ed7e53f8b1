namespace Drossen;

public abstract class AbstractInteractable : Component
{
    public bool interacting { get; protected set; }
    public virtual void ShowHint() { }
    public void StartInteracting(Vector3 interactionPoint) { }
    public void StopInteracting() { }
}
