namespace Drossen;

/// <summary>Turns itself back after a while, and can be used again: its listeners hear of both.</summary>
public sealed class DailyChallengeRoomTimeoutSwitch : BaseSwitch
{
    internal float _timeoutDelay = 10;

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        base.InteractingBehaviour(interactionPoint);
        Run(Reset());
    }

    private IEnumerator<Wait> Reset()
    {
        yield return Wait.Seconds(_timeoutDelay);
        OnSwitchStateChange.Dispatch();
        PlaySound();
        SetAsUnused();
    }
}
