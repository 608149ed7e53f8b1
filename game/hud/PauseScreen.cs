/*
 * Names the views that the pause screen can change between and hands out its one instance through
 * Single.
 */
namespace Drossen;

public sealed partial class PauseScreen : Component
{
    public enum VIEWS { PAUSE_MENU, OPTIONS, TERMINATE_VOLUNTEER_CONFIRM, CONTROLS_REMAPPING_KM, CONTROLS_REMAPPING_J }

    private static PauseScreen? _instance;

    public static PauseScreen Instance => Single.Of(ref _instance);

    public void Hide() { }
    public void ChangeView(VIEWS view) { }
}
