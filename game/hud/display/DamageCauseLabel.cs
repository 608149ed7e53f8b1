namespace Drossen;

/// Names the cause of a large loss of life, beside the player's life and armor.
public sealed class DamageCauseLabel : Component
{
    private const int MUCH = 15;
    private const float TOGETHER = 1.5f, READING_DURATION = 3;

    internal Label _label = null!;
    private int _had, _lost;
    private string _cause = "";
    private Countdown _same, _shown;

    private static int Left => PlayerMain.Instance.Life + PlayerMain.Instance.Armor;

    protected override void OnCreate()
    {
        EventManager.OnPlayerHealthChange.Add(OnPlayerHealthChange);
        EventManager.OnLevelStart.Add(() => _label.Enabled = false);
    }

    protected override void OnFrame()
    {
        _had = Left;
        if (!_shown.IsRunning)
            _label.Enabled = false;
    }

    /// Adds up small hits with the same cause.
    private void OnPlayerHealthChange(int life, bool damaged, bool showFeedback)
    {
        if (!damaged)
            return;
        string cause = Obituary.FindCause();
        if (cause != _cause || !_same.IsRunning)
            (_cause, _lost) = (cause, 0);
        _same.Start(TOGETHER);
        _lost += _had - Left;
        _had = Left;
        if (_lost <= MUCH && life > 0)
            return;
        _shown.Start(READING_DURATION);
        (_label.Text, _label.Enabled) = ($"-{_lost} {cause.ToUpperInvariant()}", true);
    }
}
