namespace Drossen;

/// <summary>Starts a drilling machine. It needs the engineer's card, which the player keeps.</summary>
public sealed class DrillingMachineSwitch : SwitchWithKeyItem
{
    public readonly GameEvent<SceneObject> OnActivated = new();

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        _destroyKeyItemAfterUse = false;
        base.InteractingBehaviour(interactionPoint);
        if (Disabled)
            OnActivated.Dispatch(Object);
    }
}
