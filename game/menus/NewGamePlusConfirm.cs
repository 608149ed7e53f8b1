namespace Drossen;

/// Starts the next cycle of new game plus or, with a second button that has to be held, the first one again.
public sealed class NewGamePlusConfirm : HeldConfirmView
{
    internal Label _description = null!, _resetMessage = null!, _resetCounterLabel = null!;
    internal SceneObject _resetDialog = null!;
    private Routine? _resetCountdown;

    protected override string Info => GameData.locale.newGamePlusConfirmMessage;
    /// A run of new game plus that goes on would get back all its volunteers, as often as the player likes.
    internal static bool CanReset => GameData.gameComplete || GameData.saveGameData is not { ngPlus: true, level: > 0 };

    protected override void SetTexts()
    {
        base.SetTexts();
        _description.Text = GameData.locale.newGamePlusDescription.Replace("{MAX_VOLUNTEERS_LEFT}", GameData.GetNGPlusVolunteersLeft().ToString());
        _resetMessage.Text = Controls.NameConfirm(GameData.locale.newGamePlusResetMessage);
    }

    public override void Show()
    {
        ShowDialog(false);
        _resetCounterLabel.Enabled = false;
        base.Show();
    }

    protected override void OnFrame()
    {
        if (_resetDialog.Active)
        {
            Hold(ref _resetCountdown, _resetDialog, _resetCounterLabel, GameData.locale.resetNGPlusCounter, ResetCycles);
            if (!Input.Pressed("Back"))
                return;
            Stop(_resetCountdown);
            ShowDialog(false);
        }
        else if (CanReset && Input.Pressed("Unequip"))
            ShowDialog(true);
        else
            base.OnFrame();
    }

    /// Opens or closes the second question, whether to begin with the first cycle again.
    private void ShowDialog(bool shown)
    {
        _resetDialog.Active = shown;
        _arrow.Active = !shown;
        if (shown)
            _btnConfirm.Unfocus();
        else
            _btnConfirm.Focus();
    }

    private void ResetCycles()
    {
        GameData.saveGameData.ngCounter = 1;
        GameData.saveGameData.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
        SaveManager.SaveGame();
        Back();
    }

    protected override void OnConfirmed()
    {
        GameData.difficulty = GameData.DIFFICULTIES.NEW_GAME_PLUS;
        MonitorOverlay.Instance.ShowBlackScreen(() =>
        {
            GameData.saveGameData.ngPlus = true;
            NewRun.Begin();
        });
    }
}
