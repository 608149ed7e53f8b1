/*
 * Turns the wheel over half a second and then dispatches the valve's value, refusing another use
 * until the turn is over.
 */
namespace Drossen;

/// <summary>A hand wheel: each use turns it by a quarter, and tells its value to the room.</summary>
public sealed class ValvesPuzzleValve : AbstractInteractable
{
    private const float TURN_DURATION = 0.5f, TURN = 90;

    internal SceneObject _valveContainer = null!;
    internal int _value;
    private bool _busy;

    public readonly GameEvent<int> OnTurnComplete = new();

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.useValveMessage;
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!_busy)
            Run(Turn(_valveContainer.Transform));
    }

    private IEnumerator<Wait> Turn(Transform wheel)
    {
        _busy = true;
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/valve-turning", ignoreMinTimePassed: true);
        // Each frame is computed from this start, so rounding doesn't add up.
        var start = wheel.LocalRotation;
        for (float t = 0; t < 1; t = MathF.Min(1, t + Time.Delta / TURN_DURATION))
        {
            wheel.LocalRotation = start * Angle.About(Vector3.UnitZ, Easing.EaseOutSine(0, TURN, t));
            yield return Wait.Frame;
        }
        // The loop ends as t reaches 1 without drawing it, so the last position is set here.
        wheel.LocalRotation = start * Angle.About(Vector3.UnitZ, TURN);
        // Cleared before the dispatch, so listeners find the wheel ready for another turn.
        _busy = false;
        OnTurnComplete.Dispatch(_value);
    }
}
