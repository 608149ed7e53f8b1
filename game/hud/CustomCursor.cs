namespace Drossen;

/// The pointer: an arrow in menus and views, a crosshair in play, gone while a gamepad is used.
public sealed class CustomCursor : Component
{
    public enum CursorType { ARROW, CROSSHAIR0 }

    private static CustomCursor? _instance;
    internal Element _cursor = null!;
    internal Image _arrow = null!, _crosshair0 = null!;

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
        _arrow.Enabled = cursorType == CursorType.ARROW;
        _crosshair0.Enabled = cursorType == CursorType.CROSSHAIR0;
    }

    public void ShowMenuCursor() => ChangeCursor(CursorType.ARROW);
    public void ShowGameCursor() => ChangeCursor(CursorType.CROSSHAIR0);

    protected override void OnLateFrame()
    {
        if (Input.LastController != Controller.None)
            _cursor.Object.Active = Input.LastController != Controller.Gamepad;
        _cursor.ScreenPosition = Input.Mouse;
        // The pointer may leave a window, unless it is the crosshair.
        Cursor.Confined = _crosshair0.Enabled || Display.Mode is WindowMode.Exclusive or WindowMode.Borderless;
    }
}
