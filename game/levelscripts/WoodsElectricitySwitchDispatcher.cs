namespace Drossen;

/// <summary>Tells all lamps of the woods when the electricity is switched on.</summary>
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
