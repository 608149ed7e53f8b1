/*
 * Sums up the finished run from what the room left in DailyChallengeData and from the session
 * score. OnCreate uploads the score where there is a storefront, and OnStart fills the texts, puts
 * the killer on show, records the day and counts the score up. The leaderboard opens when the
 * upload reports back. BackToStartScreen clears the session, so the score must not be needed after
 * it.
 */
namespace Drossen;

/// <summary>How far the volunteer came today.</summary>
public sealed class DailyChallengeRecapScreen : HeldExitScreen
{
    private const float SCORE_INCREMENT_DURATION = 3, BLINK_NEW_RECORD_INTERVAL = 0.5f, KILLER_ROTATION_SPEED = 45;

    internal Label _roomName = null!, _text = null!, _score = null!, _newRecordLabel = null!, _ownDays = null!;
    /// <summary>Whoever ended the run turns here.</summary>
    internal SceneObject _killerHolder = null!;
    internal AudioSource _audioSource = null!;
    /// <summary>Only where there is a storefront.</summary>
    internal DailyChallengeBoard _board = null!;

    protected override int ExitSeconds => 2;

    protected override void OnCreate()
    {
        base.OnCreate();
        _newRecordLabel.Enabled = false;
        if (!GameData.SteamVersion)
            return;
        // Subscribes before the upload starts, so that its completion cannot be missed.
        EventManager.OnDailyChallengeUploadScoreComplete.Add(OnUploadScoreComplete);
        DailyChallengeSteamLeaderboardManager.Instance.UploadScore(GameData.SessionScore);
    }

    protected override void OnStart()
    {
        base.OnStart();
        FillText();
        if (DailyChallengeData.Killer is { } killer)
            Exhibit.Show(_killerHolder, "Objects/Compendium/" + killer.resource, default);
        // Stored before the list below is made, so that the list can include this run.
        DailyDays.Keep(GameData.SessionScore);
        if (!GameData.SteamVersion)
            _ownDays.Text = DailyDays.List();
        Run(IncrementScore());
        EventManager.OnDailyChallengeRecapScreenShown.Dispatch();
    }

    private void FillText()
    {
        var texts = GameData.Locale;
        _roomName.Text = texts.Text(DailyChallengeData.RoomId + "Name").ToUpperInvariant();
        // The time is the real time since DailyChallengeData.StartTime. The wave index needs no 1
        // added here: whoever dies in the fifth wave has survived 4.
        _text.Text = $"{texts.levelStatsTotalTime}: {Misc.ToMilitaryTime(TimeSpan.FromSeconds(Time.RealNow - DailyChallengeData.StartTime))}\n"
            + $"{texts.dailyChallengeRecapWavesLabel}: {DailyChallengeData.CurrentWaveInd}\n"
            + $"{texts.levelStatsKills}: {DailyChallengeData.EnemiesKilled}\n"
            + $"{texts.dailyChallengeRecapCauseLabel}: {DailyChallengeData.CauseOfDeath}";
    }

    private IEnumerator<Wait> IncrementScore()
    {
        int end = GameData.SessionScore;
        // A score of zero has nothing to count, so the typing loop stays silent; the same test
        // below stops just what was started.
        if (end > 0)
            SfxManager.Instance.Play(_audioSource, "keyboard-typing", loop: true);
        // The cast drops fractions: for a score of 1001, half the time shows 500.
        yield return Wait.For(Change.Over(SCORE_INCREMENT_DURATION, t => ShowScore((int)(end * t))));
        if (end > 0)
            SfxManager.Instance.Stop(_audioSource);
    }

    private void ShowScore(int score) => _score.Text = $"{GameData.Locale.leaderboardScore}: {score}";

    private void OnUploadScoreComplete(bool newRecord)
    {
        // Each tick flips the label, so a new record goes on blinking.
        if (newRecord)
            Run(Change.Every(BLINK_NEW_RECORD_INTERVAL, () => _newRecordLabel.Enabled = !_newRecordLabel.Enabled, inRealTime: true));
        // Opened after the upload and not in OnStart, so that the scores it fetches can include
        // the new one.
        _board.Open();
        EventManager.OnHintsRequest.Dispatch([KeysHint.HintedAction.HIGHSCORES_CHANGE, KeysHint.HintedAction.HIGHSCORES_SWITCH]);
    }

    protected override void Read()
    {
        // Scaled by the real time of the frame, so the turning speed does not depend on the frame
        // rate or on slow motion.
        _killerHolder.Transform.Turn(0, KILLER_ROTATION_SPEED * Time.RealDelta, 0);
        if (GameData.SteamVersion)
            _board.Control();
    }

    protected override void BackToStartScreen()
    {
        GameData.Reset();
        EventManager.OnLeavingGame.Dispatch();
        Scenes.Load("StartScreen");
    }
}
