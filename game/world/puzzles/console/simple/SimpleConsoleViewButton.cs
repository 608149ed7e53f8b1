/*
 * Fills Progress while it is held and drains it when it is not. OnFrame reads the input,
 * SetInProgress starts or ends the hold with its sound, and Complete marks the button done before
 * it dispatches OnComplete. A view can also set Completed and Disabled from outside; both setters
 * redraw through ShowLabels.
 */
namespace Drossen;

/// <summary>Held until its bar is full, it does what it says, once. Let go too early, it runs empty twice as fast.</summary>
public sealed class SimpleConsoleViewButton : Component, IFocusable
{
    /// <summary>
    /// Share of the bar per second: a full hold takes about 1.67 seconds, and a full bar would
    /// drain in about 0.83.
    /// </summary>
    private const float FILL_SPEED = 0.6f, DRAIN_SPEED = 1.2f;

    internal Element _bar = null!, _selector = null!;
    internal Label _label = null!, _progressLabel = null!, _disabledLabel = null!;
    internal AudioSource _audioSource = null!;
    private bool _actionInProgress, _disabled, _completed;

    public readonly GameEvent OnComplete = new();

    public bool IsFocused { get => _selector.Enabled; set => _selector.Enabled = value; }
    /// <summary>How much of it is done, 0 to 1.</summary>
    internal float Progress { get; private set; }

    public bool Completed
    {
        get => _completed;
        set
        {
            _completed = value;
            // Progress follows in both directions, so setting false also empties a bar that was
            // partly filled.
            Progress = value ? 1 : 0;
            ShowLabels();
        }
    }

    /// <summary>It only refuses.</summary>
    public bool Disabled
    {
        get => _disabled;
        set
        {
            _disabled = value;
            ShowLabels();
        }
    }

    private static bool IsPressed => Input.Pressed("Confirm") || Input.Pressed("MouseConfirm");
    private static bool IsHeld => Input.Held("Confirm") || Input.Held("MouseConfirm");

    protected override void OnEnable() => ShowLabels();

    /// <summary>A view may close with the key held.</summary>
    protected override void OnDisable() => SetInProgress(false);

    public void SetLabelText(string content) => _label.Text = content;

    protected override void OnFrame()
    {
        if (Completed)
            return;
        if (Disabled)
        {
            if (IsFocused && IsPressed)
                SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "UI/simple-console-button-cancel");
            return;
        }
        // A hold begins only with a press on the focused button; arriving with the key already
        // down does nothing. Losing the focus ends it just like letting go.
        if (IsFocused && IsPressed)
            SetInProgress(true);
        else if (_actionInProgress && !(IsFocused && IsHeld))
            SetInProgress(false);
        // Clamp returns exactly 1 at the top, which is why the comparison below can be exact.
        Progress = Math.Clamp(Progress + Time.RealDelta * (_actionInProgress ? FILL_SPEED : -DRAIN_SPEED), 0, 1);
        if (Progress == 1)
            Complete();
        ShowProgress();
    }

    private void Complete()
    {
        // Set before the dispatch, so that listeners see a finished button: the power gauge then
        // counts its port from Level9 and no longer from Progress.
        Completed = true;
        SfxManager.Instance.Stop(_audioSource);
        OnComplete.Dispatch();
    }

    private void SetInProgress(bool inProgress)
    {
        // Without a change there is nothing to do, and the sound must not start over. A completed
        // button is left alone, since Complete stops the sound itself.
        if (_actionInProgress == inProgress || Completed)
            return;
        _actionInProgress = inProgress;
        if (inProgress)
            SfxManager.Instance.Play(_audioSource, "UI/simple-console-button-progress", loop: true, ignoreTimeScale: true);
        else
            SfxManager.Instance.Stop(_audioSource);
        ShowLabels();
    }

    /// <summary>
    /// Exactly one of the three labels is visible: the disabled one first, then the progress during
    /// a hold or after completion, else the plain text.
    /// </summary>
    private void ShowLabels()
    {
        _disabledLabel.Enabled = Disabled;
        _progressLabel.Enabled = !Disabled && (_actionInProgress || Completed);
        _label.Enabled = !Disabled && !_progressLabel.Enabled;
        ShowProgress();
    }

    private void ShowProgress()
    {
        // The bar takes its share of the button's own width. The percentage is rounded, so 0.996
        // already reads 100% although the button is not yet complete.
        _bar.Size = _bar.Size with { X = Get<Element>()!.Size.X * Progress };
        _progressLabel.Text = $"{GameData.Locale.progress} {MathF.Round(Progress * 100)}%";
    }
}
