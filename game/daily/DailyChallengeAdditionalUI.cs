namespace Drossen;

/// What only the daily challenge adds to the display: the number of the wave, and news of a page for the archive.
public sealed class DailyChallengeAdditionalUI : Component
{
    private const float EMPLOYEE_DATA_SHOW_DURATION = 4, LORE_ITEM_SHOW_DURATION = 3.5f, FEEDBACK_DURATION = 0.1f;

    internal Image _feedbackImage = null!;
    internal Label _waveCounter = null!, _loreItemUnlockedLabel = null!;
    internal SceneObject _employeeData = null!;
    internal Label _employeeID = null!, _employeeName = null!, _employeeAge = null!, _employeeHeight = null!;
    private static DailyChallengeAdditionalUI? _instance;

    public static DailyChallengeAdditionalUI Instance => Single.Of(ref _instance, "UI/DailyChallengeAdditionalUI");

    protected override void OnCreate()
    {
        Object.Name = nameof(DailyChallengeAdditionalUI);
        EventManager.OnDailyChallengeWaveStart.Add(OnDailyChallengeWaveStart);
        EventManager.OnDailyChallengeLoreItemUnlocked.Add(OnDailyChallengeLoreItemUnlocked);
        _feedbackImage.Enabled = _employeeData.Active = _loreItemUnlockedLabel.Enabled = false;
        _loreItemUnlockedLabel.Text = GameData.locale.dailyChallengeLoreItemUnlocked.ToUpperInvariant();
    }

    private void OnDailyChallengeWaveStart(string waveId) => _waveCounter.Text = GameData.locale.dailyChallengeWave.Replace("{WAVE}", $"{DailyChallengeData.currentWaveInd + 1}");

    private void OnDailyChallengeLoreItemUnlocked()
    {
        PlayHit();
        _loreItemUnlockedLabel.Enabled = true;
        Run(HideLoreItemUnlockedLabel());
    }

    private static void PlayHit() => SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.ui, "low-hit");

    private IEnumerator<Wait> HideLoreItemUnlockedLabel()
    {
        yield return Wait.RealSeconds(LORE_ITEM_SHOW_DURATION);
        _loreItemUnlockedLabel.Enabled = false;
    }

    public void ShowEmployeeData()
    {
        PlayHit();
        var (texts, employee) = (GameData.locale, GameData.saveGameData.employeeData);
        _employeeID.Text = $"{texts.employeeID} {employee.id}";
        _employeeName.Text = $"{employee.firstName} {employee.lastName}, {Misc.ReadableGender(employee.gender)}";
        _employeeAge.Text = texts.yearsOld.Replace("[YEARS]", employee.age.ToString());
        _employeeHeight.Text = Misc.ReadableHeight(employee.height);
        _employeeData.Active = true;
        Run(HideEmployeeData());
    }

    private IEnumerator<Wait> HideEmployeeData()
    {
        yield return Wait.Seconds(EMPLOYEE_DATA_SHOW_DURATION);
        _employeeData.Active = false;
    }

    public void ShowFeedback()
    {
        _feedbackImage.Enabled = true;
        Run(DisableFeedbackImage());
    }

    private IEnumerator<Wait> DisableFeedbackImage()
    {
        yield return Wait.RealSeconds(FEEDBACK_DURATION);
        _feedbackImage.Enabled = false;
    }
}
