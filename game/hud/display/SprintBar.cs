/*
 * Shows the bar as soon as the player runs or dashes, and takes it away HIDE_DELAY seconds after a
 * hide is requested. OnFrame decides on showing, hiding and fill, while OnLateFrame only keeps the
 * bar at the player. _hiding is true while a wait is in progress.
 */
namespace Drossen;

/// <summary>The stamina, below the volunteer while it is used.</summary>
public sealed class SprintBar : Component
{
    private const float HIDE_DELAY = 3, Y_OFFSET = -75;
    private static readonly Color NORMAL_COLOR = Color.White, MIN_COLOR = Color.Bytes(255, 255, 255, 125);

    internal Element _bar = null!;
    internal Image _barFront = null!;
    private bool _hiding;

    protected override void OnCreate()
    {
        _bar.Object.Active = false;
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnGameOver.Add(RequestHide);
    }

    private void OnLevelStart()
    {
        // A stopped wait can't clear _hiding any more; left true, it would keep OnFrame from
        // requesting the next hide.
        StopAll();
        _bar.Object.Active = _hiding = false;
    }

    protected override void OnFrame()
    {
        if (PlayerMain.Current is not { } player)
            return;
        if (!GameData.IsPlayHeld && (Input.Held("Run") || Input.Pressed("Dash")))
            _bar.Object.Active = true;
        if (!_bar.Object.Active)
            return;
        // Without the _hiding test each frame would restart the wait, and the bar would never go.
        if (!Input.Held("Run") && !_hiding)
            RequestHide();
        _barFront.Fill = player.SprintLeft;
        _barFront.Color = player.SprintLeft > PlayerMovements.MIN_RECHARGING_SPRINT ? NORMAL_COLOR : MIN_COLOR;
    }

    protected override void OnLateFrame()
    {
        if (_bar.Object.Active && PlayerMain.Current is { } player)
            _bar.Follow(player.Transform, up: Y_OFFSET);
    }

    /// <summary>Running on doesn't call it off: the bar comes back in the next frame.</summary>
    public void RequestHide()
    {
        StopAll();
        _hiding = true;
        Run(HideLater());
    }

    private IEnumerator<Wait> HideLater()
    {
        yield return Wait.RealSeconds(HIDE_DELAY);
        _bar.Object.Active = _hiding = false;
    }
}
