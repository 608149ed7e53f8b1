/*
 * Lists the figures of the finished run in a scrolling text, beside what the start screen now
 * offers. OnStart fills both labels and then fits the scroll bar to the text; Read moves it while
 * HeldExitScreen watches the confirm keys. When the key has been held long enough,
 * BackToStartScreen wipes the run and leaves.
 */
namespace Drossen;

/// <summary>The statistics of the whole run. Holding the key confirms them and ends the run.</summary>
public sealed class FinalStatsScreen : HeldExitScreen
{
    private const float SCROLL_AMOUNT = 0.1f;
    private static readonly Vector2 VISIBLE_AREA_SIZE_DEFAULT = new(1190, 500), VISIBLE_AREA_SIZE_ULTRAWIDE = new(1190, 400);

    internal Label _text = null!, _vacancies = null!;
    internal ScrollArea _scrollRect = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    private readonly WheelSteps _wheel = new();
    private ScrollBar _bar = null!;

    protected override int ExitSeconds => 3;

    protected override void OnCreate()
    {
        base.OnCreate();
        NewRun.Reach(nameof(FinalStatsScreen));
    }

    protected override void OnStart()
    {
        base.OnStart();
        _text.Text = string.Join('\n', Lines());
        _vacancies.Text = string.Join('\n', Vacancies());
        _scrollRect.Size = Misc.GetResolutionRatio() == Misc.ResolutionRatio.TWENTYONE_BY_NINE ? VISIBLE_AREA_SIZE_ULTRAWIDE : VISIBLE_AREA_SIZE_DEFAULT;
        // The track takes its height from the visible area, so the area has to be sized first.
        _scrolltrack.Size = _scrolltrack.Size with { Y = _scrollRect.Size.Y };
        _bar = new(_scrollRect, _scrolltrack, _ruler);
        // The height comes from the text that is already in the label; fitted before the text is
        // set, the bar would measure other content.
        _bar.Fit(_text.PreferredSize.Y);
        _bar.ScrollTo(1);
    }

    /// <summary>What the start screen offers from now on.</summary>
    private static IEnumerable<string> Vacancies()
    {
        yield return MainMenu.NewGamePlus;
        if (GameData.SaveGameData.ironManAvailable)
            yield return GameData.Locale.menuNGIronMan;
        yield return GameData.Locale.menuDailyChallenge;
    }

    /// <summary>
    /// The lines are joined with a break, so an entry that ends in one of its own leaves an empty
    /// line below it: after the title and after the total time.
    /// </summary>
    private static IEnumerable<string> Lines()
    {
        var (texts, run) = (GameData.Locale, GameData.SingleRunStatsData);
        yield return texts.singleRunStatsTitle.ToUpperInvariant() + "\n";
        yield return $"{texts.singleRunStatsDifficulty}: {GetDifficultyLabel()}";
        yield return $"{texts.singleRunStatsTotalTime}: {Misc.ToMilitaryTime(TimeSpan.FromSeconds(run.gameplayTime))}\n";
        yield return $"{texts.singleRunStatsStartDate}: {Misc.ToExtendedDate(SaveManager.GetStartDate(), useMonthName: true).ToUpperInvariant()}";
        yield return $"{texts.singleRunStatsEndDate}: {Misc.ToExtendedDate(GameData.Date, useMonthName: true).ToUpperInvariant()}";
        yield return $"{texts.femaleVolunteersDeceased}: {run.femaleVolunteersDeceased}";
        yield return $"{texts.maleVolunteersDeceased}: {run.maleVolunteersDeceased}";
        yield return $"{texts.singleRunStatsRoundsFired}: {run.roundsFired}";
        yield return $"{texts.singleRunStatsTotKills}: {run.totKills}";
        // The divider is at least 1, so a run without any accuracy entries shows 0 / 1 = 0% and
        // doesn't divide by zero. A sum of 150 over 2 entries gives 75%.
        yield return $"{texts.singleRunStatsAccuracy}: {run.newAccuracy / Math.Max(1, run.newAccuracyDivider):0}%";
    }

    /// <summary>
    /// A level that isn't listed gets an empty label. In new game plus, an ngCounter of 3 adds "
    /// 2", while 2 or less adds nothing.
    /// </summary>
    private static string GetDifficultyLabel() => GameData.Difficulty switch
    {
        GameData.DifficultyLevel.EASY => GameData.Locale.easy,
        GameData.DifficultyLevel.MEDIUM => GameData.Locale.medium,
        GameData.DifficultyLevel.HARD => GameData.Locale.hard,
        GameData.DifficultyLevel.NIGHTMARE => GameData.Locale.nightmare,
        GameData.DifficultyLevel.NEW_GAME_PLUS => GameData.Locale.newGamePlus + GetNGCounter(),
        GameData.DifficultyLevel.IRON_MAN => GameData.Locale.ironMan,
        _ => "",
    };

    /// <summary>The first cycles go without a number.</summary>
    private static string GetNGCounter() => GameData.SaveGameData.ngCounter > 2 ? $" {GameData.SaveGameData.ngCounter - 1}" : "";

    protected override void Read()
    {
        int step = _wheel.ReadWithKeys();
        // Steps are relative to the present offset: two steps move it by 0.2.
        if (step != 0)
            _bar.ScrollTo(_bar.Offset + step * SCROLL_AMOUNT);
    }

    protected override void BackToStartScreen()
    {
        // Wipe comes before Leave, so the run is already cleared when the start screen is called
        // for.
        NewRun.Wipe();
        NewRun.Leave();
    }
}
