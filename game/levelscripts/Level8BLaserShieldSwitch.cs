namespace Drossen;

/// <summary>Calls the shield to its end of the rail. It can be used again and again.</summary>
public sealed class Level8BLaserShieldSwitch : BaseSwitch
{
    /// <summary>0 or 1: the end that it calls to.</summary>
    internal float _splinePerc;

    public readonly GameEvent<float> OnSwitchActivated = new();

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        OnSwitchActivated.Dispatch(_splinePerc);
    }

    public void Pause() => SetAsUsed();

    public void Unpause() => SetAsUnused();
}
