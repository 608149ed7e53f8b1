namespace Drossen;

/// <summary>Names the causes of a large loss of life, above the player's life and armor.</summary>
public sealed class DamageCauseLabel : Component
{
    private const int MUCH = 15, NAMED = 2;
    private const float TOGETHER = 1.5f, READING_DURATION = 3;

    internal Label _label = null!;
    private readonly Dictionary<string, int> _lost = [];
    private int _had;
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

    /// <summary>Adds up small hits by their causes, and shows them once they have taken much together. Bleeding is named at once, however little it takes: nobody sees it strike.</summary>
    private void OnPlayerHealthChange(int life, bool damaged, bool showFeedback)
    {
        if (!damaged)
            return;
        if (!_same.IsRunning)
            _lost.Clear();
        _same.Start(TOGETHER);
        string cause = Obituary.FindCause();
        _lost[cause] = _lost.GetValueOrDefault(cause) + _had - Left;
        _had = Left;
        if (_lost.Values.Sum() <= MUCH && life > 0 && cause != GameData.Locale.deathByBleeding)
            return;
        _shown.Start(READING_DURATION);
        (_label.Text, _label.Enabled) = (string.Join("  ", _lost.OrderByDescending(hand => hand.Value).Take(NAMED).Select(hand => $"-{hand.Value} {hand.Key.ToUpperInvariant()}")), true);
    }
}
