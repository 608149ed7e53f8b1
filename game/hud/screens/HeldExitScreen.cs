/*
 * Ends a screen once a confirm key has been held for ExitSeconds. A press starts the countdown
 * routine, a release stops it and hides the panel; at its end _exiting locks the input and the
 * black screen is given BackToStartScreen. Subclasses supply the duration and the last step, and
 * read further keys in Read.
 */
namespace Drossen;

/// <summary>The last screen of a run, which is left by holding a key.</summary>
public abstract class HeldExitScreen : Component
{
    internal SceneObject _exitConfirmPanel = null!;
    internal Label _exitConfirmMessage = null!, _holdToExit = null!;
    private Routine? _exitConfirmCountdown;
    private bool _exiting;

    protected abstract int ExitSeconds { get; }

    protected override void OnCreate()
    {
        _exitConfirmPanel.Active = false;
        MonitorOverlay.Instance.HideBlackScreen();
    }

    protected override void OnStart() => NamedKeys.Write(_holdToExit, () => Controls.NameConfirm(GameData.Locale.finalStatsHoldToExit));

    protected override void OnFrame()
    {
        if (_exiting)
            return;
        Read();
        if (Input.Pressed("Confirm") || Input.Pressed("MouseConfirm"))
        {
            // Pressing the second confirm key while the first is held starts the count afresh, so
            // two countdowns never run side by side.
            Stop(_exitConfirmCountdown);
            _exitConfirmCountdown = Run(ExitConfirmCountdown());
        }
        else if (Input.Released("Confirm") || Input.Released("MouseConfirm"))
        {
            Stop(_exitConfirmCountdown);
            _exitConfirmPanel.Active = false;
        }
    }

    /// <summary>The other keys.</summary>
    protected virtual void Read() { }

    private IEnumerator<Wait> ExitConfirmCountdown()
    {
        _exitConfirmPanel.Active = true;
        // With 3 seconds the message shows 3, 2 and 1, each for a second.
        for (int left = ExitSeconds; left > 0; left--)
        {
            _exitConfirmMessage.Text = GameData.Locale.exitTimerConfirm.Replace("[SECONDS]", left.ToString());
            yield return Wait.Seconds(1);
        }
        // From here on a release no longer counts and can't hide the panel again.
        _exiting = true;
        _exitConfirmMessage.Text = GameData.Locale.done;
        MonitorOverlay.Instance.ShowBlackScreen(BackToStartScreen);
    }

    protected abstract void BackToStartScreen();
}
