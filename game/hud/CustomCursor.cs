/*
 * Draws the pointer in place of the system's, which is hidden on creation. Game events choose the
 * arrow or the crosshair through ChangeCursor. The late frame draws again as well, because which
 * crosshair image is shown depends on the player's state, and that can change without any of these
 * events.
 */
namespace Drossen;

/// <summary>The pointer: an arrow in menus and views, a crosshair in play that opens when the gun is raised, gone while a gamepad is used.</summary>
public sealed class CustomCursor : Component
{
    public enum CursorType { ARROW, CROSSHAIR0 }

    private static CustomCursor? _instance;
    internal Element _cursor = null!;
    internal Image _arrow = null!, _crosshair0 = null!, _gunDown = null!;
    private CursorType _type;

    public static CustomCursor Instance => Single.Of(ref _instance, "UI/CustomCursor");

    protected override void OnCreate()
    {
        Object.Keep();
        Cursor.Visible = false;
        ShowMenuCursor();
        EventManager.OnLevelStart.Add(ShowGameCursor);
        EventManager.OnGameOver.Add(ShowMenuCursor);
        EventManager.OnInGameOverviewShown.Add(ShowMenuCursor);
        EventManager.OnInGameOverviewHidden.Add(ShowGameCursor);
        EventManager.OnLevelComplete.Add(ShowMenuCursor);
        EventManager.OnDailyChallengeRecapScreenShown.Add(ShowMenuCursor);
    }

    public void ChangeCursor(CursorType cursorType)
    {
        _type = cursorType;
        Draw();
    }

    private void Draw()
    {
        // The pattern fails on null, so without a player the crosshair counts as open. A player on
        // a turret, or one who wants to aim, gives the same result.
        bool isInPlay = _type == CursorType.CROSSHAIR0, strikes = PlayerMain.Current is { UsingTurret: false, WantsAim: false };
        _arrow.Enabled = !isInPlay;
        _crosshair0.Enabled = isInPlay && !strikes;
        _gunDown.Enabled = isInPlay && strikes;
    }

    public void ShowMenuCursor() => ChangeCursor(CursorType.ARROW);
    public void ShowGameCursor() => ChangeCursor(CursorType.CROSSHAIR0);

    protected override void OnLateFrame()
    {
        Draw();
        // While no controller is known, the pointer keeps the visibility it had.
        if (Input.LastController != Controller.None)
            _cursor.Object.Active = Input.LastController != Controller.Gamepad;
        _cursor.ScreenPosition = Input.Mouse;
        // The pointer may leave a window, unless it is the crosshair.
        Cursor.Confined = _type == CursorType.CROSSHAIR0 || Display.Mode is WindowMode.Exclusive or WindowMode.Borderless;
    }
}
