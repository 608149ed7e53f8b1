/*
 * Draws a train that strays less the further the first button is filled. OnFrame computes the
 * drift from the clock and the button's Progress, so letting go sends the train astray again.
 * OnButtonComplete sets _resetComplete, which selects the status text and lets OnClosed dispatch
 * the reset of the GPS.
 */
namespace Drossen;

/// <summary>A train that has lost its way drifts over a map. Whoever holds the button brings it back.</summary>
public sealed class TransportCenterSimpleConsoleView : SimpleConsoleView
{
    private static TransportCenterSimpleConsoleView? _instance;
    internal Label _statusLabel = null!, _statusText = null!;
    internal SceneObject _train = null!;
    /// <summary>How far it strays, in units of the view.</summary>
    internal float _stray = 6;
    /// <summary>
    /// Not cleared at a new opening, so the status stays calibrated once the button was completed.
    /// </summary>
    private bool _resetComplete;

    public static TransportCenterSimpleConsoleView Instance => Single.Of(ref _instance, "UI/TransportCenterSimpleConsoleView");

    protected override void OnOpen()
    {
        base.OnOpen();
        _statusLabel.Text = GameData.Locale.transportCenterSimpleConsoleViewStatusLabel + ":";
        ShowStatus();
    }

    protected override void OnButtonComplete(int index)
    {
        _resetComplete = true;
        ShowStatus();
    }

    private void ShowStatus() =>
        _statusText.Text = _resetComplete ? GameData.Locale.transportCenterSimpleConsoleViewCalibratedStatus : GameData.Locale.transportCenterSimpleConsoleViewUncalibratedStatus;

    protected override void OnFrame()
    {
        base.OnFrame();
        // The clock is wrapped before the sines use it, as a large float would lose the small
        // steps between frames. The factor lost runs from 1 at an empty bar to 0 at a full one.
        float time = (float)(Time.RealNow % 1000), lost = 1 - _buttons[0].Progress;
        // Sines of different speeds keep the path from looking like a plain circle. With _stray at
        // 6 it reaches at most 8.4 sideways and 1.8 up or down; at half progress, half of that.
        _train.Transform.LocalPosition = new Vector3(MathF.Sin(time * 0.9f) + MathF.Sin(time * 2.3f) * 0.4f, MathF.Sin(time * 1.4f) * 0.3f, 0) * _stray * lost;
        _train.Transform.LocalAngles = new(0, 0, MathF.Sin(time * 1.1f) * 160 * lost);
    }

    protected override void OnClosed()
    {
        if (_resetComplete && !GameData.ObjectivesIds.Contains("ResetTrainGPS"))
            EventManager.OnConsoleViewActionSuccess.Dispatch("reset", Level6.GPS);
    }
}
