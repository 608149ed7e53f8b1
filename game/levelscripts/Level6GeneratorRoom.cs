/*
 * Turns a switch into power for the room and one platform. OnCreate leaves the room dark and the
 * shaker off, then waits for the switch. The handler brings light, sound and shaking, and
 * dispatches the platform's event, on which Level6EndPart unblocks that train.
 */
namespace Drossen;

/// <summary>Gives power to one of the two platforms.</summary>
public sealed class Level6GeneratorRoom : RoomScript
{
    /// <summary>"A", or anything else for the other one.</summary>
    internal string _platformId = "";
    internal BaseSwitch _listenedSwitch = null!;
    internal List<Renderer> _emissiveParts = [];
    internal SceneObject _turbineLight = null!, _shaker = null!;
    internal AudioSource _audioSource = null!;

    protected override void OnCreate()
    {
        _shaker.Active = false;
        _listenedSwitch.OnSwitchStateChange.Add(OnSwitchStateChange);
        PowerCut.Light(_emissiveParts, [_turbineLight], 0, false);
    }

    /// <summary>
    /// The switch's state is neither passed nor asked for, so each change counts as power on.
    /// </summary>
    private void OnSwitchStateChange()
    {
        PowerCut.Sound(true);
        EventManager.OnShakeRequest.Dispatch(0.25f, 1);
        PowerCut.Light(_emissiveParts, [_turbineLight], 0, true);
        _audioSource.Play();
        _shaker.Active = true;
        (_platformId == "A" ? EventManager.OnPlatformAPowerRestored : EventManager.OnPlatformBPowerRestored).Dispatch();
    }
}
