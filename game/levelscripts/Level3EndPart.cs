/*
 * Two separate events change this part. The listened switch runs LowerBridge, which opens the
 * passage, triggers a wave and completes the objective once the bridge is down. The electricity
 * event lights the dark path and removes its invisible wall.
 */
namespace Drossen;

/// <summary>The last part of the woods: lowering its bridge starts a wave, and its path is dark until the electricity is on.</summary>
public sealed class Level3EndPart : RoomScript
{
    private const float LOWERING_DURATION = 4;

    internal SceneObject _bridge = null!, _bridgePassageBound = null!, _nonWalkableObstacle = null!, _darkPathInvisibleWall = null!;
    internal string _objectiveId = "";
    internal BaseSwitch _listenedSwitch = null!;
    internal List<SceneObject> _darkPathLights = [], _darkPathElectricityPoleEmissives = [];
    private Vector3 _loweredPosition;

    protected override void OnCreate()
    {
        _listenedSwitch.OnSwitchStateChange.Add(() => Run(LowerBridge()));
        // Keeps the bridge's own X and Z, so it moves in height alone, to a local Y of 1.
        _loweredPosition = _bridge.Transform.LocalPosition with { Y = 1 };
        EventManager.OnWoodsElectricitySwitchedOn.Add(OnWoodsElectricitySwitchedOn);
        // Sets wall and lamps to the dark state, since the event can only undo it.
        SetDarkPathAccessible(false);
    }

    private IEnumerator<Wait> LowerBridge()
    {
        var start = _bridge.Transform.LocalPosition;
        PlayOneShot("Environment/woods-bridge-lowering", 2);
        // The second number matches LOWERING_DURATION, so the shake ends with the movement; change
        // both together.
        EventManager.OnShakeRequest.Dispatch(0.3f, 4);
        yield return Wait.For(Change.Over(LOWERING_DURATION, t => _bridge.Transform.LocalPosition = Vector3.Lerp(start, _loweredPosition, t)));
        // Opened after the movement, or the player could step onto a bridge still on its way.
        _bridgePassageBound.Active = _nonWalkableObstacle.Active = false;
        TriggerOneWaveOrTheOther();
        Objectives.Complete(_objectiveId);
        PlayOneShot("Environment/woods-bridge-stop", 2);
        EventManager.OnShakeRequest.Dispatch(0.5f, 1);
    }

    private void OnWoodsElectricitySwitchedOn() => SetDarkPathAccessible(true);

    private void SetDarkPathAccessible(bool accessible)
    {
        _darkPathInvisibleWall.Active = !accessible;
        SetActive(_darkPathLights, accessible);
        SetActive(_darkPathElectricityPoleEmissives, accessible);
    }
}
