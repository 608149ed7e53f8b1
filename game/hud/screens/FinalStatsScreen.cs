namespace Drossen;

/// The figures of the whole run. Whoever signs them by holding the key ends it for good.
public sealed class FinalStatsScreen : Component
{
    private const float SCROLL_AMOUNT = 0.1f;
    private const int EXIT_SECONDS = 3;
    private static readonly Vector2 VISIBLE_AREA_SIZE_DEFAULT = new(1190, 500), VISIBLE_AREA_SIZE_ULTRAWIDE = new(1190, 400);

    internal SceneObject _exitConfirmPanel = null!;
    internal Label _exitConfirmMessage = null!, _text = null!, _holdToExit = null!;
    internal ScrollArea _scrollRect = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    private Routine? _exitConfirmCountdown;
    private readonly WheelSteps _wheel = new();
    private ScrollBar _bar = null!;
    private bool _exiting;

    protected override void OnCreate()
    {
        _exitConfirmPanel.Active = false;
        MonitorOverlay.Instance.HideBlackScreen();
    }

    protected override void OnStart()
    {
        _text.Text = string.Join('\n', Lines());
        _holdToExit.Text = Controls.NameConfirm(GameData.locale.finalStatsHoldToExit);
        _scrollRect.Size = Misc.GetResolutionRatio() == Misc.RESOLUTION_RATIO.TWENTYONE_BY_NINE ? VISIBLE_AREA_SIZE_ULTRAWIDE : VISIBLE_AREA_SIZE_DEFAULT;
        _scrolltrack.Size = _scrolltrack.Size with { Y = _scrollRect.Size.Y };
        _bar = new(_scrollRect, _scrolltrack, _ruler);
        _bar.Fit(_text.PreferredSize.Y);
        _bar.ScrollTo(1);
    }

    private static IEnumerable<string> Lines()
    {
        var (texts, run) = (GameData.locale, GameData.singleRunStatsData);
        yield return texts.singleRunStatsTitle.ToUpperInvariant() + "\n";
        yield return $"{texts.singleRunStatsDifficulty}: {GetDifficultyLabel()}";
        yield return $"{texts.singleRunStatsTotalTime}: {Misc.ToMilitaryTime(TimeSpan.FromSeconds(run.gameplayTime))}\n";
        yield return $"{texts.singleRunStatsStartDate}: {Misc.ToExtendedDate(SaveManager.GetStartDate(), useMonthName: true).ToUpperInvariant()}";
        yield return $"{texts.singleRunStatsEndDate}: {Misc.ToExtendedDate(GameData.date, useMonthName: true).ToUpperInvariant()}";
        yield return $"{texts.femaleVolunteersDeceased}: {run.femaleVolunteersDeceased}";
        yield return $"{texts.maleVolunteersDeceased}: {run.maleVolunteersDeceased}";
        yield return $"{texts.singleRunStatsRoundsFired}: {run.roundsFired}";
        yield return $"{texts.singleRunStatsTotKills}: {run.totKills}";
        yield return $"{texts.singleRunStatsAccuracy}: {run.newAccuracy / Math.Max(1, run.newAccuracyDivider):+0.00;-0.00;0.00}%";
    }

    private static string GetDifficultyLabel() => GameData.difficulty switch
    {
        GameData.DIFFICULTIES.EASY => GameData.locale.easy,
        GameData.DIFFICULTIES.MEDIUM => GameData.locale.medium,
        GameData.DIFFICULTIES.HARD => GameData.locale.hard,
        GameData.DIFFICULTIES.NIGHTMARE => GameData.locale.nightmare,
        GameData.DIFFICULTIES.NEW_GAME_PLUS => GameData.locale.newGamePlus + GetNGCounter(),
        GameData.DIFFICULTIES.IRON_MAN => GameData.locale.ironMan,
        _ => "",
    };

    /// The first cycles go without a number.
    private static string GetNGCounter() => GameData.saveGameData.ngCounter > 2 ? $" {GameData.saveGameData.ngCounter - 1}" : "";

    protected override void OnFrame()
    {
        if (_exiting)
            return;
        ReadScrolling();
        if (Input.Pressed("Confirm") || Input.Pressed("MouseConfirm"))
            _exitConfirmCountdown = Run(ExitConfirmCountdown());
        else if (Input.Released("Confirm") || Input.Released("MouseConfirm"))
        {
            Stop(_exitConfirmCountdown);
            _exitConfirmPanel.Active = false;
        }
    }

    private void ReadScrolling()
    {
        int step = _wheel.Read();
        if (step == 0)
            step = Input.Pressed("NavigateUp") ? 1 : Input.Pressed("NavigateDown") ? -1 : 0;
        if (step != 0)
            _bar.ScrollTo(_bar.Offset + step * SCROLL_AMOUNT);
    }

    private IEnumerator<Wait> ExitConfirmCountdown()
    {
        _exitConfirmPanel.Active = true;
        for (int left = EXIT_SECONDS; left > 0; left--)
        {
            _exitConfirmMessage.Text = GameData.locale.exitTimerConfirm.Replace("[SECONDS]", left.ToString());
            yield return Wait.Seconds(1);
        }
        _exiting = true;
        _exitConfirmMessage.Text = GameData.locale.done;
        MonitorOverlay.Instance.ShowBlackScreen(BackToStartScreen);
    }

    private static void BackToStartScreen()
    {
        NewRun.Wipe();
        NewRun.Leave();
    }
}
