/*
 * Runs the menu between two levels: continue, look at the abilities, or leave for the start
 * screen. SetupActions chooses the rows and binds them, Show writes their texts and starts the
 * blinking mark, and OnFrame ties the exit note to the focused row. Continuing and leaving both
 * pass through Fade, which fades the music out and hands the next step to the black screen.
 */
namespace Drossen;

public sealed class BetweenLevelsScreenMenu : MenuView
{
    private const float BLINK_INTERVAL = 1;

    internal MenuItem _btnContinue = null!, _btnAbilities = null!, _btnExitToStartScreen = null!;
    internal Label _abilitiesLabelNew = null!;
    /// <summary>What leaving costs, while the way out has the focus.</summary>
    internal Label _exitNote = null!;

    /// <summary>The run is over: there is no shop any more.</summary>
    private static bool IsOver => GameData.PrologueComplete || GameData.GameComplete;

    protected override void SetupActions()
    {
        _items = IsOver ? [_btnContinue] : [_btnContinue, _btnAbilities, _btnExitToStartScreen];
        _btnAbilities.Object.Active = _btnExitToStartScreen.Object.Active = !IsOver;
        _btnAbilities.Inactive = !BetweenLevelsScreen.Instance.HasView(BetweenLevelsScreen.View.ABILITIES);
        _btnContinue.SetAction(PrepareContinue);
        _btnAbilities.SetAction(() => BetweenLevelsScreen.Instance.ChangeView(BetweenLevelsScreen.View.ABILITIES));
        _btnExitToStartScreen.SetAction(Exit);
        // Show looks for this row in _items to decide on the mark, so it has to be taken out, not
        // just made inactive. After a finished run it isn't in the list and Remove changes
        // nothing.
        if (_btnAbilities.Inactive)
            _items.Remove(_btnAbilities);
        base.SetupActions();
    }

    public override void Show()
    {
        _btnContinue.SetText(GameData.Locale.continueLabel);
        _btnAbilities.SetText($"{GameData.Locale.menuAbilities} (¢{GameData.SaveGameData.cash})");        // what they are bought with
        _btnExitToStartScreen.SetText(GameData.Locale.menuExit);
        _exitNote.Text = GameData.Locale.levelStatsExitNote;
        base.Show();
        // Without the abilities row, or with a list that is null or empty, the mark stays off and
        // no blinking starts.
        _abilitiesLabelNew.Enabled = _items.Contains(_btnAbilities) && GameData.NewAvailableAbilities is { Count: > 0 };
        if (_abilitiesLabelNew.Enabled)
            Run(Change.Every(BLINK_INTERVAL, () => _abilitiesLabelNew.Enabled = !_abilitiesLabelNew.Enabled));
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _exitNote.Enabled = FocusedRow == _btnExitToStartScreen;
    }

    private void PrepareContinue()
    {
        _btnContinue.DisableConfirm();
        Fade(ContinueGame);
    }

    /// <summary>
    /// The first match wins: a finished prologue goes before a finished game. Otherwise a null or
    /// empty story leads straight to PreLevelScreen.
    /// </summary>
    private static void ContinueGame() => Scenes.Load(
        GameData.PrologueComplete ? "EndPrologueScreen"
        : GameData.GameComplete ? GameData.SaveGameData.finalScene
        : string.IsNullOrEmpty(GameData.LevelData.Story) ? "PreLevelScreen" : "StoryScreen");

    private void Exit()
    {
        _btnExitToStartScreen.DisableConfirm();
        Fade(NewRun.Leave);
    }

    private static void Fade(Action then)
    {
        MusicManager.Instance.FadeOut(MusicManager.MusicReference.BASE, 0.5f, stopAfterFade: true);
        MonitorOverlay.Instance.ShowBlackScreen(then);
    }
}
