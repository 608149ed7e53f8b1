/*
 * Fills the badge and the mission, then runs one of three introductions: the game over message,
 * the count of volunteers left, or the plain text. The last two start IncreaseTime, which advances
 * the game date second by second and ends in GoOn, where sound and picture fade before the level
 * loads. A press in OnFrame shortens this path. _clock tells whether presses count, and
 * _secondsLeft how much time a skip has to make up for.
 */
namespace Drossen;

/// <summary>Introduces the volunteer and the level while a clock ticks; or tells that nobody is left to send, which ends the run.</summary>
public sealed class PreLevelScreen : Component
{
    private const float SHOW_TIME_DELAY = 1, TICKING_VOLUME_FADE_DURATION = 1, VOLUNTEERS_LEFT_STAY_DURATION = 2, GAME_OVER_STAY_DURATION = 3, SKIP_FADE_DURATION = 0.5f;
    private const int LOAD_LEVEL_DELAY_SECONDS = 6, NG_PLUS_LOAD_LEVEL_DELAY_SECONDS = 4, OBITUARY_SECONDS = 10;

    internal AudioSource _audioSource = null!;
    /// <summary>What appears first, and what follows.</summary>
    internal SceneObject _identity = null!, _mission = null!, _ngPlusVolunteers = null!;
    internal Label _employeeID = null!, _employeeName = null!, _employeeAge = null!, _employeeHeight = null!, _aptitude = null!;
    internal Label _levelName = null!, _day = null!, _time = null!, _objectives = null!, _obituary = null!;
    internal Label _ngPlusVolunteersLeft = null!, _allDead = null!;

    /// <summary>The running introduction; none once the next scene is being loaded.</summary>
    private Routine? _introduction, _clock;
    /// <summary>
    /// Normally 6 seconds, 4 in new game plus; an obituary adds 10 to read it, so 16 or 14. It is
    /// read as the object is created, so the save data must be there by then.
    /// </summary>
    private int _secondsLeft = (Saved.ngPlus ? NG_PLUS_LOAD_LEVEL_DELAY_SECONDS : LOAD_LEVEL_DELAY_SECONDS) + (GameData.GameOver ? OBITUARY_SECONDS : 0);

    private static SaveGameDataVO Saved => GameData.SaveGameData;

    protected override void OnCreate()
    {
        Badge.Fill(Saved.employeeData, _employeeID, _employeeName, _employeeAge, _employeeHeight);
        _aptitude.Text = GameData.HasModifier("RandomStartingStats") ? string.Join("   ", Aptitudes()) : "";
        FillMission();
        // All parts are hidden before the black screen goes; the introduction shows them one by
        // one.
        _identity.Active = _mission.Active = _ngPlusVolunteers.Active = _allDead.Enabled = false;
        EventManager.OnPreLevelScreenAppear.Dispatch();
        MonitorOverlay.Instance.HideBlackScreen();
        Run(PreloadGeneratedLevelData());
        // A null count of volunteers doesn't match "< 1" and so doesn't end the run. Iron man
        // skips the count of volunteers even in new game plus.
        _introduction = Run(GameData.VolunteersLeft is < 1 ? ShowGameOver(Saved.ironMan ? GameData.Locale.ironManVoluteerDead : GameData.Locale.allVolunteersDead)
            : Saved.ngPlus && !Saved.ironMan ? ShowVolunteersLeft() : ShowText());
    }

    /// <summary>The two things that his age and height are best for.</summary>
    private static IEnumerable<string> Aptitudes()
    {
        var stats = Saved.playerStats;
        // Sorted by multiplier, the two highest remain, shown as distance from 1: 1.1 becomes
        // +10%. The Stat value serves as index into dailyChallengeStats, so the order of those
        // texts must match the enum.
        return new[] { (PlayerStats.Stat.MAX_HEALTH, stats.maxHealthMult), (PlayerStats.Stat.MAX_ARMOR, stats.maxArmorMult), (PlayerStats.Stat.MELEE_DAMAGE, stats.meleeDamageMult), (PlayerStats.Stat.STAMINA, stats.staminaMult) }
            .OrderByDescending(stat => stat.Item2).Take(2).Select(stat => $"{GameData.Locale.dailyChallengeStats[(int)stat.Item1]} {(stat.Item2 - 1) * 100:+0;-0;0}%");
    }

    private void FillMission()
    {
        _levelName.Text = GameData.LevelData.Name.ToUpperInvariant();
        _day.Text = Misc.ToExtendedDate(GameData.Date, useMonthName: true).ToUpperInvariant();
        _time.Text = Misc.ToMilitaryTime(GameData.Date);
        _objectives.Text = string.Join('\n', GameData.LevelData.Objectives.Select(objective => $"£ {objective.text}"));
        _obituary.Text = $"{GameData.Locale.obituaryLabel}\n{Obituary.Text}";
        _obituary.Enabled = GameData.GameOver;
        const float Gap = 8;
        // The free space from the lower edge of the objectives to the upper edge of the obituary;
        // negative where they overlap.
        float between = _objectives.Position.Y - _objectives.PreferredSize.Y - _obituary.Position.Y - _obituary.PreferredSize.Y;
        // Moves the obituary down by what the gap lacks: 3 units of space move it by 5, while 8 or
        // more leave it in place.
        _obituary.Position -= new Vector2(0, MathF.Max(0, Gap - between));
    }

    private IEnumerator<Wait> ShowText()
    {
        _identity.Active = true;
        // The clock starts before the mission shows, so a press within the first second already
        // counts.
        _clock = Run(IncreaseTime());
        yield return Wait.Seconds(SHOW_TIME_DELAY);
        ShowMission("low-hit");
    }

    private void ShowMission(string clip)
    {
        _mission.Active = true;
        Play(clip);
        EventManager.OnHintsRequest.Dispatch([KeysHint.HintedAction.TEXT_CONTINUE]);
    }

    /// <summary>A press continues; if it comes too early it first completes the text.</summary>
    protected override void OnFrame()
    {
        // Without a clock presses are ignored: during the count of volunteers, the game over
        // message and the way to the level.
        if (_clock == null || !Input.Pressed("Confirm") && !Input.Pressed("MouseConfirm"))
            return;
        // Otherwise ShowText would show the mission a second time after its delay.
        Stop(_introduction);
        if (!_mission.Active)
            ShowMission("low-hit");
        else
        {
            Stop(_clock);
            // A skip makes up the remaining seconds at once, so the level starts at the same game
            // time as without it: with 4 seconds left, the date moves on by 4.
            GameData.Date = GameData.Date.AddSeconds(_secondsLeft);
            Play("navigation-beep");
            Run(GoOn(SKIP_FADE_DURATION));
        }
    }

    private IEnumerator<Wait> ShowVolunteersLeft()
    {
        _ngPlusVolunteersLeft.Text = Saved.ngPlusVolunteersLeft.ToString();
        _ngPlusVolunteers.Active = true;
        Play("low-hit");
        yield return Wait.Seconds(VOLUNTEERS_LEFT_STAY_DURATION);
        _ngPlusVolunteers.Active = false;
        _identity.Active = true;
        ShowMission("pre-level-tick");
        // Here the clock starts after the mission is shown, so the first press that counts already
        // leads on.
        _clock = Run(IncreaseTime());
    }

    private IEnumerator<Wait> IncreaseTime()
    {
        // The remaining time is a field and not a local, because OnFrame needs it when it stops
        // this routine.
        for (; _secondsLeft > 0; _secondsLeft--)
        {
            yield return Wait.Seconds(1);
            GameData.Date = GameData.Date.AddSeconds(1);
            _time.Text = Misc.ToMilitaryTime(GameData.Date);
            Play("pre-level-tick");
        }
        Run(GoOn(TICKING_VOLUME_FADE_DURATION));
    }

    private IEnumerator<Wait> GoOn(float fade)
    {
        // Closes the input, so that another press can't start the way to the level twice.
        _clock = null;
        EventManager.OnHintsRequest.Dispatch([]);
        MonitorOverlay.Instance.ShowBlackScreen(LoadLevel, duration: fade);
        while (_audioSource.Volume > 0)
        {
            // The volume falls by 1 over the length of the fade and stops at exactly 0, which ends
            // the loop.
            _audioSource.Volume = Math.Max(0, _audioSource.Volume - Time.Delta / fade);
            yield return Wait.Frame;
        }
    }

    private static void LoadLevel() => Scenes.Load(GameData.LevelsListData.levelsList[Saved.level]);

    private IEnumerator<Wait> ShowGameOver(string message)
    {
        yield return Wait.Seconds(SHOW_TIME_DELAY);
        (_allDead.Text, _allDead.Enabled) = (message, true);
        Play("low-hit");
        // The message was chosen before this routine began, so wiping the run here doesn't change
        // it.
        NewRun.Wipe();
        yield return Wait.Seconds(GAME_OVER_STAY_DURATION);
        NewRun.Leave();
    }

    /// <summary>The level finds its layouts ready.</summary>
    private static IEnumerator<Wait> PreloadGeneratedLevelData()
    {
        yield return Wait.Frame;
        string id = GameData.LevelData.id;
        // Where no layouts are held yet the id is null, which differs as well, so they are read.
        if (GameData.GeneratedLevelData?.levelId != id && Catalogs.HasLayouts(id))      // a level of one map stands as it is
            GameData.GeneratedLevelData = Catalogs.ReadLayouts(id);
    }

    private void Play(string clip) => SfxManager.Instance.PlayOneShot(_audioSource, clip);
}
