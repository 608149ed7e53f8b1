namespace Drossen;

/// <summary>What only the daily challenge adds to the display: the number of the wave, and news of a page for the archive.</summary>
public sealed class DailyChallengeAdditionalUI : Component
{
    private const float LORE_ITEM_SHOW_DURATION = 3.5f;

    internal Label _waveCounter = null!, _loreItemUnlockedLabel = null!;
    private static DailyChallengeAdditionalUI? _instance;

    public static DailyChallengeAdditionalUI Instance => Single.Of(ref _instance, "UI/DailyChallengeAdditionalUI");

    protected override void OnCreate()
    {
        Object.Name = nameof(DailyChallengeAdditionalUI);
        EventManager.OnDailyChallengeWaveStart.Add(OnDailyChallengeWaveStart);
        EventManager.OnDailyChallengeLoreItemUnlocked.Add(OnDailyChallengeLoreItemUnlocked);
        _loreItemUnlockedLabel.Enabled = false;
        _loreItemUnlockedLabel.Text = GameData.Locale.dailyChallengeLoreItemUnlocked.ToUpperInvariant();
    }

    private void OnDailyChallengeWaveStart(string waveId) => _waveCounter.Text = GameData.Locale.dailyChallengeWave.Replace("{WAVE}", $"{DailyChallengeData.CurrentWaveInd + 1}");

    private void OnDailyChallengeLoreItemUnlocked()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "low-hit");
        _loreItemUnlockedLabel.Enabled = true;
        Run(HideLoreItemUnlockedLabel());
    }

    private IEnumerator<Wait> HideLoreItemUnlockedLabel()
    {
        yield return Wait.RealSeconds(LORE_ITEM_SHOW_DURATION);
        _loreItemUnlockedLabel.Enabled = false;
    }
}
