namespace Drossen;

/// <summary>Opens, closes and swaps the full-screen views, and stops the game for them.</summary>
[HookOrder(-10)]        // its keys come before any menu's: the "Back" that leaves a menu must not close the whole view as well
public sealed class Overviews : Component
{
    /// <summary>Actions of play: pressed while a view is still closing, they take effect once it is gone.</summary>
    private static readonly string[] PLAYED = ["Shoot", "JoystickMelee", "Aim", "Dash", "Use", "Reload", "UseGadget", "ExecutePrimaryAbility", "ExecuteSecondaryAbility"];

    internal AudioSource _audioSource = null!;
    private IInGameOverview? _overviewToSwitch;

    protected override void OnCreate()
    {
        EventManager.OnInGameOverviewShown.Add(OnInGameOverviewShown);
        EventManager.OnInGameOverviewHidden.Add(OnInGameOverviewHidden);
        EventManager.OnGameOver.Add(OnGameOver);
        EventManager.OnSteamOverlayShowHide.Add(OnSteamOverlayShowHide);
        Input.Disconnected.Add(_ => Pause());
    }

    private void OnGameOver() => GameData.CurrentOverview?.Hide();

    private void OnSteamOverlayShowHide(bool shown)
    {
        if (shown)
            Pause();
    }

    /// <summary>When the player can't play on.</summary>
    private void Pause()
    {
        if (GameData.CurrentOverview == null && !GameData.IsAttemptOver && IsActive)
            PauseScreen.Instance.Show();
    }

    private void OnInGameOverviewShown()
    {
        TimeManager.Instance.ChangeTimeScale(0);
        SfxManager.Instance.Play(_audioSource, "UI/in-game-overview-loop", loop: true, 0.1f, ignoreTimeScale: true);
        GlobalAudioSources.Instance.UnmuteUIAudiosource();
    }

    private void OnInGameOverviewHidden()
    {
        TimeManager.Instance.ChangeTimeScale(1);
        GameData.CurrentOverview = null;
        SfxManager.Instance.Stop(_audioSource);
        if (_overviewToSwitch == null)
            Input.MakeUp(PLAYED);
    }

    protected override void OnFrame()
    {
        if (Input.IsAway)
            Pause();        // also what begins or closes by itself meanwhile: a level, a puzzle that is solved
        ReadKeys();
    }

    private void ReadKeys()
    {
        var open = GameData.CurrentOverview;
        if (open is { PreventClose: true })
            return;
        if (open == null)
            OpenByKey();
        else if (Input.Pressed("Back"))
            open.Hide();
        else if (InGameMapViewer.Instance.TypingTooltip != null && Input.Typed != "")
            return;     // a letter of the note
        else if (Input.Pressed("Inventory"))
            HideOrSwitch(open, InGameMapViewer.Instance, InventoryView.Instance);
        else if (Input.Pressed("ShowHideMap") && !GameData.PlayingDailyChallenge)
            HideOrSwitch(open, InventoryView.Instance, InGameMapViewer.Instance);
    }

    private static void OpenByKey()
    {
        if (GameData.IsAttemptOver)
            return;
        if (Input.Pressed("Pause") && LootViewer.IsShown)
            LootViewer.Instance.Owner!.StopSearching();
        else if (Input.Pressed("Pause"))
            PauseScreen.Instance.Show();
        else if (Input.Pressed("Inventory"))
            InventoryView.Instance.Show();
        else if (Input.Pressed("ShowHideMap") && !GameData.PlayingDailyChallenge)
            InGameMapViewer.Instance.Show();
    }

    /// <summary>The key of a view closes it, takes the place of the other one, and waits for any third one that is closing.</summary>
    private void HideOrSwitch(IInGameOverview open, IInGameOverview other, IInGameOverview wanted)
    {
        if (open != other && open != wanted)
        {
            if (open is InGameOverview { IsClosing: true })
                _overviewToSwitch = wanted;
            return;
        }
        open.Hide();
        _overviewToSwitch = open == other ? wanted : null;
    }

    /// <summary>Opens the next view only after all listeners know that the old one is closed: they may let time run again.</summary>
    protected override void OnLateFrame()
    {
        if (_overviewToSwitch is not { } wanted || GameData.CurrentOverview != null)
            return;
        _overviewToSwitch = null;
        wanted.Show();
    }
}
