/*
 * Overlays the daily run with short notices and a wave counter. The room calls ShowFeedback and
 * ShowEmployeeData when the player enters, while the counter and the archive notice follow events
 * that OnCreate subscribes to. Each notice is switched on at once and off again by a delayed
 * action.
 */
namespace Drossen;

/// <summary>What only the daily challenge adds to the display: the number of the wave, news of a page for the archive, and who has come, with the flash of a camera.</summary>
public sealed class DailyChallengeAdditionalUI : Component
{
    private const float LORE_ITEM_SHOW_DURATION = 3.5f, EMPLOYEE_DATA_SHOW_DURATION = 4, FEEDBACK_DURATION = 0.1f;

    internal Label _waveCounter = null!, _loreItemUnlockedLabel = null!;
    internal Image _feedbackImage = null!;
    internal SceneObject _employeeData = null!;
    internal Label _employeeID = null!, _employeeName = null!, _employeeAge = null!, _employeeHeight = null!;
    private static DailyChallengeAdditionalUI? _instance;

    /// <summary>
    /// Single.Of gets the field by reference, so it can fill it on first use.
    /// </summary>
    public static DailyChallengeAdditionalUI Instance => Single.Of(ref _instance, "UI/DailyChallengeAdditionalUI");

    protected override void OnCreate()
    {
        Object.Name = nameof(DailyChallengeAdditionalUI);
        EventManager.OnDailyChallengeWaveStart.Add(OnDailyChallengeWaveStart);
        EventManager.OnDailyChallengeLoreItemUnlocked.Add(OnDailyChallengeLoreItemUnlocked);
        // All notices start hidden, whatever state the template has them in.
        _loreItemUnlockedLabel.Enabled = _feedbackImage.Enabled = _employeeData.Active = false;
        _loreItemUnlockedLabel.Text = GameData.Locale.dailyChallengeLoreItemUnlocked.ToUpperInvariant();
    }

    internal void ShowEmployeeData()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "low-hit");
        Badge.Fill(GameData.SaveGameData.employeeData, _employeeID, _employeeName, _employeeAge, _employeeHeight);
        _employeeData.Active = true;
        // Does not ask for real time, unlike the flash and the archive notice.
        Run(Change.Later(EMPLOYEE_DATA_SHOW_DURATION, () => _employeeData.Active = false));
    }

    internal void ShowFeedback()
    {
        _feedbackImage.Enabled = true;
        // Real time keeps the flash at a tenth of a second even if the game is slowed.
        Run(Change.Later(FEEDBACK_DURATION, () => _feedbackImage.Enabled = false, inRealTime: true));
    }

    /// <summary>
    /// The index counts finished waves, so the first wave, with index 0, is shown as 1.
    /// </summary>
    private void OnDailyChallengeWaveStart(string waveId) => _waveCounter.Text = GameData.Locale.dailyChallengeWave.Replace("{WAVE}", $"{DailyChallengeData.CurrentWaveInd + 1}");

    /// <summary>
    /// The room raises this at the end of one particular wave, so a timer still running from an
    /// earlier notice cannot hide a new one too soon.
    /// </summary>
    private void OnDailyChallengeLoreItemUnlocked()
    {
        SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "low-hit");
        _loreItemUnlockedLabel.Enabled = true;
        Run(Change.Later(LORE_ITEM_SHOW_DURATION, () => _loreItemUnlockedLabel.Enabled = false, inRealTime: true));
    }
}
