/*
 * Shows reload progress as a fill that a routine drives over the requested time. The end of the
 * fill doesn't hide the bar: a hide request, a level start, the screen before a level or the
 * game's end does, all through Hide.
 */
namespace Drossen;

/// <summary>Fills upward beside the volunteer while the weapon is reloaded.</summary>
public sealed class ReloadBar : Component
{
    private const float X_OFFSET = 75;

    internal Element _bar = null!;
    internal Image _barFront = null!;

    protected override void OnCreate()
    {
        Hide();
        EventManager.OnLevelStart.Add(Hide);
        EventManager.OnReloadBarShowRequest.Add(OnReloadBarShowRequest);
        EventManager.OnReloadBarHideRequest.Add(Hide);
        EventManager.OnPreLevelScreenAppear.Add(Hide);
        EventManager.OnGameOver.Add(Hide);
    }

    public void Hide()
    {
        StopAll();
        _bar.Object.Active = false;
    }

    private void OnReloadBarShowRequest(float reloadTime)
    {
        // A second request starts the fill over instead of leaving two routines writing to it.
        StopAll();
        _bar.Object.Active = true;
        Run(Change.Over(reloadTime, part => _barFront.Fill = part));
    }

    protected override void OnLateFrame()
    {
        if (_bar.Object.Active && PlayerMain.Current is { } player)
            _bar.Follow(player.Transform, right: X_OFFSET);
    }
}
