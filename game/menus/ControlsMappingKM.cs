/*
 * Supplies the base class with keyboard and mouse as controllers and with the actions to list.
 */
namespace Drossen;

public sealed class ControlsMappingKM : ControlsMapping
{
    protected override Controller[] Controllers => [Controller.Keyboard, Controller.Mouse];

    protected override string[] Actions { get; } =
    [
        "MoveHorizontal", "MoveVertical", "Dash", "ExecutePrimaryAbility", "ExecuteSecondaryAbility", "Use", "Run", "ShowHideMap", "Inventory",
        "UseGadget", "Shoot", "Reload", "Aim", "DropInventoryItem", "ManualZoomButtonIn", "ManualZoomButtonOut",
    ];

    /// <summary>
    /// Judged by the default binding, so remapping a key never moves its row in or out.
    /// </summary>
    protected override bool IsListed(Binding binding) => !binding.Default.IsAxis();
}
