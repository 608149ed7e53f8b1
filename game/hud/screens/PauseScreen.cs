namespace Drossen;

/// Who the volunteer is and how he does; the pause menu, and what it leads to.
public sealed class PauseScreen : InGameOverview
{
    public enum VIEWS { PAUSE_MENU, OPTIONS, TERMINATE_VOLUNTEER_CONFIRM, CONTROLS_REMAPPING_KM, CONTROLS_REMAPPING_J }

    private static PauseScreen? _instance;
    internal Label _time = null!, _employeeData = null!, _stats = null!, _marks = null!, _version = null!;
    internal SceneObject _infoPanel = null!;
    internal AudioSource _audioSource = null!;
    internal readonly MenuViews<VIEWS> _views = new();

    public static PauseScreen Instance => Single.Of(ref _instance, "UI/PauseScreen");

    /// Every view but the menu handles "Back" itself.
    public override bool preventClose => _views.Shown != VIEWS.PAUSE_MENU || isLeaving;
    /// The player is leaving the level to the menu.
    internal bool isLeaving;
    public override KeysHint.ACTIONS[] Hints => [KeysHint.ACTIONS.CONFIRM, KeysHint.ACTIONS.BACK];

    protected override void OnCreate()
    {
        base.OnCreate();
        _version.Text = StartScreen.Version;
        MenuSounds.Add(Object, _audioSource);       // hidden it is silent: its source is asleep with it
    }

    protected override void OnOpen()
    {
        _time.Text = $"{Misc.ToExtendedDate(GameData.date, useMonthName: true).ToUpperInvariant()}\n{Misc.ToMilitaryTime(GameData.date)}";
        _employeeData.Text = GetEmployeeData();
        _stats.Text = string.Join('\n', Stats());
        _marks.Text = string.Join('\n', Marks().Prepend(GameData.locale.leaderboardScore.Trim()));
        ChangeView(VIEWS.PAUSE_MENU);
    }

    public bool HasView(VIEWS view) => _views.Has(view);

    public void ChangeView(VIEWS view)
    {
        _views.Show(view);
        _infoPanel.Active = view == VIEWS.PAUSE_MENU;
        EventManager.OnPauseScreenViewChange.Dispatch(view);
    }

    public static string GetEmployeeData()
    {
        var employee = GameData.playingDailyChallenge ? DailyChallengeData.employeeData : GameData.saveGameData.employeeData;
        return $"{GameData.locale.employeeID}: {employee.id} | {employee.firstName} {employee.lastName}, {Misc.ReadableGender(employee.gender)}\n"
            + $"{GameData.locale.yearsOld.Replace("[YEARS]", employee.age.ToString())} | {Misc.ReadableHeight(employee.height)}";
    }

    /// How strong he is.
    private static IEnumerable<string> Stats()
    {
        const string Plain = "0.##";
        var texts = GameData.locale;
        yield return Stat(texts.shootingDamage, PlayerStats.shootingDamageMult, Plain);
        yield return Stat(texts.rateOfFire, PlayerStats.rateOfFireMult, Plain);
        yield return Stat(texts.meleeDamage, PlayerStats.meleeDamageMult, Plain);
        yield return Stat(texts.criticalDamageIncr, PlayerStats.BASE_RUNTIME_CRITICAL_DAMAGE_MULT + PlayerStats.criticalDamageIncr, Plain);
        yield return $"{texts.criticalChance}: {PlayerStats.CRITICAL_FRAMES_THRESHOLD + PlayerStats.criticalChanceFramesIncr}%";
        yield return Stat(texts.stamina, PlayerStats.staminaMult, Plain);
    }

    /// What his score is raised and lowered by.
    private static IEnumerable<string> Marks()
    {
        const string Signed = "+0.##;-0.##;0", Malus = "-0.##;-0.##;0";
        var texts = GameData.locale;
        yield return Stat(texts.difficultyMult, GameData.scoreMultiplier - 1, Signed);
        yield return Stat(texts.accuracy, PlayerStats.accuracy, "0");
        yield return Stat(texts.accuracyBonusMalus, PlayerStats.accuracyBonusMalus, Signed);
        yield return Stat(texts.damageTakenMalus, PlayerStats.damageTakenMalus, Malus);
        if (!GameData.playingDailyChallenge)
            yield return Stat(texts.equipmentFoundBonus, PlayerStats.equipmentFoundBonus, Signed);
        yield return Stat(texts.totBonus, PlayerStats.totBonus, Signed);
        yield return Stat(texts.totMalus, PlayerStats.totMalus, Malus);
        yield return Stat(texts.finalMalusBonusDiff, PlayerStats.totBonus - PlayerStats.totMalus, Signed);
    }

    private static string Stat(string label, float share, string format) => $"{label}: {(share * 100).ToString(format)}%";
}
