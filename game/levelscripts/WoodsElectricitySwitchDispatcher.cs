namespace Drossen;

/// Tells the whole wood that there is light again.
public sealed class WoodsElectricitySwitchDispatcher : RoomScript
{
    internal BaseSwitch _baseSwitch = null!;

    protected override void OnCreate() => _baseSwitch.OnSwitchStateChange.Add(OnSwitchStateChange);

    private void OnSwitchStateChange()
    {
        PlayOneShot("Environment/switch-power", 1.5f);
        EventManager.OnWoodsElectricitySwitchedOn.Dispatch();
    }
}
