/*
 * Fills the pause overview and switches between its views. OnOpen writes the date, the volunteer,
 * his strengths and the parts of his score anew each time, then returns to the pause menu.
 * ChangeView shows one view through _views, keeps the info panel to the menu alone and reports the
 * change as an event. Stats and Marks yield finished lines, which Stat formats from shares into
 * percentages.
 */
namespace Drossen;

/// <summary>Who the volunteer is and how he does; the pause menu, and what it leads to.</summary>
public sealed class PauseScreen : InGameOverview
{
    public enum View { PAUSE_MENU, OPTIONS, TERMINATE_VOLUNTEER_CONFIRM, CONTROLS_REMAPPING_KM, CONTROLS_REMAPPING_J }

    private static PauseScreen? _instance;
    internal Label _time = null!, _employeeData = null!, _stats = null!, _marks = null!, _version = null!;
    internal SceneObject _infoPanel = null!;
    internal AudioSource _audioSource = null!;
    internal readonly MenuViews<View> _views = new();

    public static PauseScreen Instance => Single.Of(ref _instance, "UI/PauseScreen");

    /// <summary>Every view but the menu handles "Back" itself.</summary>
    public override bool PreventClose => _views.Shown != View.PAUSE_MENU || _isLeaving;
    /// <summary>The player is leaving the level to the menu.</summary>
    internal bool _isLeaving;
    public override KeysHint.HintedAction[] Hints => [KeysHint.HintedAction.CONFIRM, KeysHint.HintedAction.BACK];

    protected override void OnCreate()
    {
        base.OnCreate();
        _version.Text = StartScreen.Version;
        MenuSounds.Add(Object, _audioSource);       // hidden it is silent: its source is asleep with it
    }

    protected override void OnOpen()
    {
        // The texts are written only here and don't follow changes while the screen is open.
        _time.Text = $"{Misc.ToExtendedDate(GameData.Date, useMonthName: true).ToUpperInvariant()}\n{Misc.ToMilitaryTime(GameData.Date)}";
        _employeeData.Text = GetEmployeeData();
        _stats.Text = string.Join('\n', Stats());
        _marks.Text = string.Join('\n', Marks().Prepend(GameData.Locale.leaderboardScore.Trim()));
        // Whatever view was shown last, opening starts at the menu; PreventClose depends on this
        // view as well.
        ChangeView(View.PAUSE_MENU);
    }

    public bool HasView(View view) => _views.Has(view);

    public void ChangeView(View view)
    {
        _views.Show(view);
        _infoPanel.Active = view == View.PAUSE_MENU;
        EventManager.OnPauseScreenViewChange.Dispatch(view);
    }

    /// <summary>
    /// A daily challenge has its own volunteer, so the saved one is read only outside of it. It is
    /// static and needs no PauseScreen instance.
    /// </summary>
    public static string GetEmployeeData()
    {
        var employee = GameData.PlayingDailyChallenge ? DailyChallengeData.EmployeeData : GameData.SaveGameData.employeeData;
        return $"{GameData.Locale.employeeID}: {employee.id} | {employee.firstName} {employee.lastName}, {Misc.ReadableGender(employee.gender)}\n"
            + $"{GameData.Locale.yearsOld.Replace("[YEARS]", employee.age.ToString())} | {Misc.ReadableHeight(employee.height)}";
    }

    /// <summary>How strong he is.</summary>
    private static IEnumerable<string> Stats()
    {
        const string Plain = "0.##";
        var texts = GameData.Locale;
        yield return Stat(texts.shootingDamage, PlayerStats.ShootingDamageMult, Plain);
        yield return Stat(texts.rateOfFire, PlayerStats.RateOfFireMult, Plain);
        yield return Stat(texts.meleeDamage, PlayerStats.MeleeDamageMult, Plain);
        yield return Stat(texts.criticalDamageIncr, PlayerStats.BASE_RUNTIME_CRITICAL_DAMAGE_MULT + PlayerStats.CriticalDamageIncr, Plain);
        // This value is printed as it stands, not through Stat: the threshold and its increase are
        // already whole percent and must not be multiplied by 100.
        yield return $"{texts.criticalChance}: {PlayerStats.CRITICAL_FRAMES_THRESHOLD + PlayerStats.CriticalChanceFramesIncr}%";
        yield return Stat(texts.stamina, PlayerStats.StaminaMult, Plain);
    }

    /// <summary>What his score is raised and lowered by.</summary>
    private static IEnumerable<string> Marks()
    {
        // The sections of a format stand for positive, negative and zero. Signed turns 12.5 into
        // +12.5. A malus is kept as a positive number, so Malus puts a minus before it: 25 becomes
        // -25.
        const string Signed = "+0.##;-0.##;0", Malus = "-0.##;-0.##;0";
        var texts = GameData.Locale;
        // The multiplier is shown as its distance from 1: 1.25 gives +25%, 0.8 gives -20%, and 1
        // gives 0%.
        yield return Stat(texts.difficultyMult, GameData.ScoreMultiplier - 1, Signed);
        yield return Stat(texts.accuracy, PlayerStats.Accuracy, "0");
        yield return Stat(texts.accuracyBonusMalus, PlayerStats.AccuracyBonusMalus, Signed);
        yield return Stat(texts.damageTakenMalus, PlayerStats.DamageTakenMalus, Malus);
        if (!GameData.PlayingDailyChallenge)
            yield return Stat(texts.equipmentFoundBonus, PlayerStats.EquipmentFoundBonus, Signed);
        yield return Stat(texts.totBonus, PlayerStats.TotBonus, Signed);
        yield return Stat(texts.totMalus, PlayerStats.TotMalus, Malus);
        // TotMalus is positive and so is subtracted: a bonus of 0.3 and a malus of 0.1 give +20%.
        yield return Stat(texts.finalMalusBonusDiff, PlayerStats.TotBonus - PlayerStats.TotMalus, Signed);
    }

    /// <summary>
    /// Takes a share, not a percentage: 0.5 is shown as 50%.
    /// </summary>
    private static string Stat(string label, float share, string format) => $"{label}: {(share * 100).ToString(format)}%";
}
