namespace Drossen;

/// Starts a machine for whoever has the engineer's card, and lets him keep it.
public sealed class DrillingMachineSwitch : SwitchWithKeyItem
{
    public readonly GameEvent<SceneObject> OnActivated = new();

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        _destroyKeyItemAfterUse = false;
        base.InteractingBehaviour(interactionPoint);
        if (disabled)
            OnActivated.Dispatch(Object);
    }
}
