namespace Drossen;

/// Whatever the player uses.
public abstract partial class AbstractInteractable : Component
{
    private protected string _hint = "";

    public string hint => _hint;
    public bool interacting { get; private protected set; }
    public bool disabled { get; set; }

    protected override void OnCreate() { }

    protected virtual void InteractingBehaviour(Vector3 interactionPoint) { }

    public virtual void ShowHint() { }
    public void StopInteracting() { }

    public void StartInteracting(Vector3 interactionPoint)
    {
        if (disabled)
            return;
        interacting = true;
        EventManager.OnHintCancel.Dispatch();
        InteractingBehaviour(interactionPoint);
    }
}
