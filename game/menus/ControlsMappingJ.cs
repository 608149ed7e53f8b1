/*
 * Lists the gamepad's bindings for a fixed set of actions and leaves the layout and remapping to
 * the base class. After creation it also listens for disconnected controllers and goes back if the
 * view is open at that moment.
 */
namespace Drossen;

/// <summary>Closes when the gamepad goes.</summary>
public sealed class ControlsMappingJ : ControlsMapping
{
    protected override Controller[] Controllers => [Controller.Gamepad];

    protected override string[] Actions { get; } =
    [
        "MoveHorizontal", "MoveVertical", "JoystickLookHorizontal", "JoystickLookVertical", "Use", "Shoot", "Reload", "Dash", "DropInventoryItem",
        "ExecutePrimaryAbility", "ExecuteSecondaryAbility", "Run", "Inventory", "ShowHideMap", "UseGadget", "JoystickMelee", "ManualZoomButtonIn", "ManualZoomButtonOut",
    ];

    protected override void OnCreate()
    {
        base.OnCreate();
        Input.Disconnected.Add(OnControllerDisconnected);
    }

    protected override bool IsListed(Binding binding) => true;

    private void OnControllerDisconnected(Controller controller)
    {
        // The event can arrive while another view is shown; without this check it would trigger a
        // change of view from there.
        if (IsActive)
            Back();
    }
}
