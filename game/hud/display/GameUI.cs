/*
 * Writes the volunteer's life, armor, radiation, score and cash over play. OnCreate hooks it to
 * the game's events and hides it; the handlers then refresh labels and bars from PlayerMain,
 * GameData or the event's own values. OnLevelStart wakes the object, sets the values anew and
 * shows them, the screens outside play put it to sleep, and in-game overviews only hide it.
 * Visibility goes through Show, where GameData.UiHidden overrules a wish to be shown.
 */
namespace Drossen;

/// <summary>What is shown over play: the volunteer's state, score and cash.</summary>
public sealed class GameUI : Component
{
    private const float SCORE_INCREMENT_DURATION = 0.75f, CASH_INCREMENT_DURATION = 1, BLINK_LIFE_INTERVAL = 0.4f, SHAKE_PIXELS = 6;       // at a force of 1
    private const int BLINKING_LIFE_THRESHOLD = 20, LAST_SECONDS = 10;

    private static GameUI? _instance;
    internal Label _life = null!, _armor = null!, _radiationLevel = null!, _bleeding = null!, _score = null!, _cash = null!, _autoEndingLevelCountdown = null!;
    internal Image _lifeBar = null!, _armorBar = null!;
    /// <summary>For texts that appear once, such as lessons.</summary>
    internal GameUIMessage _message = null!;
    private CountingLabel _scoreCounter = null!, _cashCounter = null!;
    private Jolt _jolt = null!;
    /// <summary>The colour that the number blinks in when little life is left.</summary>
    internal Color _lowLifeColor;
    private Color _lifeColor;
    private Routine? _blinkingLife;

    public static GameUI Instance => Single.Of(ref _instance, "UI/GameUI");

    protected override void OnCreate()
    {
        Object.Keep();
        // Must be read before ColorLife first writes to the label, since this is the colour that
        // it returns to.
        _lifeColor = _life.Color;
        _scoreCounter = new(this, _score, SCORE_INCREMENT_DURATION) { Suffix = " PT" };
        _cashCounter = new(this, _cash, CASH_INCREMENT_DURATION) { Prefix = "¢ " };
        // Moves the camera of the display, so that everything it draws shakes together.
        _jolt = new(this, offset => InGameUICamera.Instance.Offset = offset * SHAKE_PIXELS);
        EventManager.OnLevelStart.Add(OnLevelStart);
        EventManager.OnPlayerHealthChange.Add((_, _, _) => ShowLife());
        EventManager.OnPlayerArmorChange.Add(_ => ShowArmor());
        EventManager.OnPlayerRadiationLevelChange.Add(ShowRadiationLevel);
        EventManager.OnPlayerStatUpdate.Add(OnPlayerStatUpdate);
        EventManager.OnEnemyKilled.Add(_ => _scoreCounter.CountTo(GameData.SessionScore));
        EventManager.OnCashCollected.Add(OnCashCollected);
        EventManager.OnCashUpdate.Add(() => _cashCounter.Set(GameData.SaveGameData.cash));
        EventManager.OnShakeRequest.Add(OnShakeRequest);
        EventManager.OnAutoEndingLevelCountdown.Add(OnAutoEndingLevelCountdown);
        EventManager.OnDebugHideUI.Add(OnDebugHideUI);
        EventManager.OnBetweenLevelsScreenAppear.Add(Deactivate);
        EventManager.OnEndPrologueScreenAppear.Add(Deactivate);
        EventManager.OnStoryScreenAppear.Add(Deactivate);
        EventManager.OnPreLevelScreenAppear.Add(Deactivate);
        EventManager.OnLeavingGame.Add(Object.Destroy);
        EventManager.OnInGameOverviewShown.Add(OnInGameOverviewShown);
        EventManager.OnInGameOverviewHidden.Add(OnInGameOverviewHidden);
        Show(false);
    }

    protected override void OnStart()
    {
        foreach (var label in new[] { _life, _armor, _score, _cash })
            label.EnlargeOnHandheld();
        _radiationLevel.EnlargeOnHandheld(1.3f);
    }

    /// <summary>All that is drawn over play.</summary>
    private static void Show(bool shown) => InGameUICamera.Instance.Visible = shown && !GameData.UiHidden;

    private void OnInGameOverviewShown() => Show(false);
    private void OnInGameOverviewHidden() => Show(true);

    private void OnLevelStart()
    {
        Object.Active = true;
        _autoEndingLevelCountdown.Object.Active = false;
        ShowLife();
        ShowArmor();
        _scoreCounter.Set(GameData.SessionScore);
        _cashCounter.Set(GameData.SaveGameData.cash);
        // Set at each level start, as the object outlives a change of mode.
        _cash.Enabled = !GameData.PlayingDailyChallenge;        // nobody is paid there
        // Stays hidden until an event reports a level above 0.
        _radiationLevel.Enabled = false;
        Show(true);
    }

    private void Deactivate()
    {
        Show(false);
        Object.Active = false;
    }

    private void OnDebugHideUI()
    {
        // The flag outlasts this call: later calls of Show(true), at a level start or a closing
        // overview, show nothing while it is set.
        GameData.UiHidden = true;
        Show(false);
    }

    /// <summary>
    /// A new maximum changes both the text and the filled share of the bar, even if life or armor
    /// stays the same.
    /// </summary>
    private void OnPlayerStatUpdate(PlayerStats.Stat stat, float value)
    {
        if (stat == PlayerStats.Stat.MAX_HEALTH)
            ShowLife();
        else if (stat == PlayerStats.Stat.MAX_ARMOR)
            ShowArmor();
    }

    /// <summary>
    /// Runs at each change of life, so it ends the old blinking before it may begin another;
    /// otherwise several routines would colour the same label.
    /// </summary>
    private void ShowLife()
    {
        var player = PlayerMain.Instance;
        _life.Text = $"H{player.Life}/{player.MaxHealth}";
        // The cast keeps the fraction: 45 of 90 gives 0.5, where a division of integers would give
        // 0.
        _lifeBar.Fill = player.Life / (float)player.MaxHealth;
        _bleeding.Enabled = player.Bleeding;
        Stop(_blinkingLife);
        // The stopped routine may have left the alarming colour behind.
        ColorLife(false);
        // Compares points, not a share of the maximum: 19 blinks, 20 doesn't.
        if (player.Life < BLINKING_LIFE_THRESHOLD)
            _blinkingLife = Run(Change.Blink(BLINK_LIFE_INTERVAL, ColorLife));
    }

    private void ColorLife(bool isAlarming) => _life.Color = _lifeBar.Color = isAlarming ? _lowLifeColor : _lifeColor;

    private void ShowArmor()
    {
        var player = PlayerMain.Instance;
        _armor.Text = $"A{player.Armor}/{player.MaxArmor}";
        _armorBar.Fill = player.Armor / (float)player.MaxArmor;
    }

    private void ShowRadiationLevel(int radiationLevel)
    {
        // A level of 0 hides the label, though its text is still written.
        _radiationLevel.Enabled = radiationLevel > 0;
        _radiationLevel.Text = $"{GameData.Locale.radiationLevel.ToUpperInvariant()} {radiationLevel}mSv";
    }

    private void OnCashCollected(int amount)
    {
        if (GameData.NumbersIndicator == 1)
            EventManager.OnFloatingNotificationRequest.Dispatch($"{amount}¢", PlayerMain.Instance.Object, false);
        // Counts to the saved total instead of adding the amount, so the display can't drift away
        // from the real sum when pickups follow each other quickly.
        _cashCounter.CountTo(GameData.SaveGameData.cash);
    }

    private void OnShakeRequest(float force, float duration)
    {
        // The player's setting is also passed on as a strength; at 0 no jolt is started at all.
        if (GameData.UiCameraShakeForce != 0)
            _jolt.Start(force, duration, GameData.UiCameraShakeForce);
    }

    /// <summary>
    /// Expects the seconds left with each event. With 11 the label shows silently, from 10 down to
    /// 1 each call also ticks, and 0 or less hides it.
    /// </summary>
    private void OnAutoEndingLevelCountdown(int seconds)
    {
        _autoEndingLevelCountdown.Object.Active = seconds > 0;
        if (seconds is > 0 and <= LAST_SECONDS)
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Ui, "pre-level-tick");
        // The placeholder is replaced before the capitals are made; it is matched exactly as the
        // locale's text spells it.
        _autoEndingLevelCountdown.Text = GameData.Locale.gameUIAutoEndingLevelCountdownLabel.Replace("[SECONDS]", seconds.ToString()).ToUpperInvariant();
    }
}
