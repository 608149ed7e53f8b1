namespace Drossen;

/// How far the volunteer came today. Whoever has seen enough holds the key.
public sealed class DailyChallengeRecapScreen : Component
{
    private const float SCORE_INCREMENT_DURATION = 3, BLINK_NEW_RECORD_FREQUENCE = 0.5f;
    private const int EXIT_SECONDS = 2;

    internal Label _roomName = null!, _text = null!, _score = null!, _holdToExit = null!, _newRecordLabel = null!, _exitConfirmMessage = null!;
    internal SceneObject _exitConfirmPanel = null!;
    internal AudioSource _audioSource = null!;
    /// Only where there is a storefront.
    internal DailyChallengeBoard _board = null!;
    private Routine? _exitConfirmCountdownCO;
    private bool _exiting;

    protected override void OnCreate()
    {
        _exitConfirmPanel.Active = _newRecordLabel.Enabled = false;
        MonitorOverlay.Instance.HideBlackScreen();
        if (!GameData.STEAM_VERSION)
            return;
        EventManager.OnDailyChallengeUploadScoreComplete.Add(OnUploadScoreComplete);
        DailyChallengeSteamLeaderboardManager.Instance.UploadScore(GameData.sessionScore);
    }

    protected override void OnStart()
    {
        FillText();
        Run(IncrementScore());
        _holdToExit.Text = Controls.NameConfirm(GameData.locale.finalStatsHoldToExit);
        EventManager.OnDailyChallengeRecapScreenShown.Dispatch();
    }

    private void FillText()
    {
        var texts = GameData.locale;
        _roomName.Text = texts.Text(DailyChallengeData.roomId + "Name").ToUpperInvariant();
        _text.Text = $"{texts.levelStatsTotalTime}: {Misc.ToMilitaryTime(DateTime.Now - DailyChallengeData.startTime)}\n"
            + $"{texts.dailyChallengeRecapWavesLabel}: {DailyChallengeData.currentWaveInd}\n"
            + $"{texts.levelStatsKills}: {DailyChallengeData.enemiesKilled}";
    }

    private IEnumerator<Wait> IncrementScore()
    {
        int end = GameData.sessionScore;
        if (end > 0)
            SfxManager.Instance.Play(_audioSource, "keyboard-typing", loop: true);
        for (float t = 0; t < 1; t += Time.Delta / SCORE_INCREMENT_DURATION)
        {
            ShowScore((int)(end * t));
            yield return Wait.Frame;
        }
        if (end > 0)
            SfxManager.Instance.Stop(_audioSource);
        ShowScore(end);
    }

    private void ShowScore(int score) => _score.Text = $"{GameData.locale.leaderboardScore}: {score}";

    private void OnUploadScoreComplete(bool newRecord)
    {
        if (newRecord)
            Run(BlinkNewRecordLabel());
        _board.Open();
    }

    private IEnumerator<Wait> BlinkNewRecordLabel()
    {
        while (true)
        {
            _newRecordLabel.Enabled = !_newRecordLabel.Enabled;
            yield return Wait.RealSeconds(BLINK_NEW_RECORD_FREQUENCE);
        }
    }

    protected override void OnFrame()
    {
        if (_exiting)
            return;
        if (GameData.STEAM_VERSION)
            _board.Control();
        if (Input.Pressed("Confirm"))
            _exitConfirmCountdownCO = Run(ExitConfirmCountdown());
        else if (Input.Released("Confirm"))
        {
            Stop(_exitConfirmCountdownCO);
            _exitConfirmPanel.Active = false;
        }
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
        GameData.Reset();
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load(GameData.DIRECT_DEBUG_LEVEL ? "SplashScreen" : "StartScreen");
    }
}
