namespace Drossen;

/// <summary>Starts the next cycle of new game plus or, with a second button that has to be held, the first one again.</summary>
public sealed class NewGamePlusConfirm : HeldConfirmView
{
    internal Label _description = null!, _resetMessage = null!, _resetCounterLabel = null!;
    internal SceneObject _resetDialog = null!;
    private Routine? _resetCountdown;

    protected override string Info => GameData.Locale.newGamePlusConfirmMessage;
    /// <summary>A run of new game plus that goes on would get back all its volunteers, as often as the player likes.</summary>
    internal static bool CanReset => GameData.GameComplete || GameData.SaveGameData is not { ngPlus: true, level: > 0 };

    protected override void SetTexts()
    {
        base.SetTexts();
        _description.Text = GameData.Locale.newGamePlusDescription.Replace("{MAX_VOLUNTEERS_LEFT}", GameData.GetNGPlusVolunteersLeft().ToString());
        NamedKeys.Write(_resetMessage, () => Controls.NameConfirm(GameData.Locale.newGamePlusResetMessage));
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
            Hold(ref _resetCountdown, _resetDialog, _resetCounterLabel, GameData.Locale.resetNGPlusCounter, ResetCycles);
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

    /// <summary>Opens or closes the second question, whether to begin with the first cycle again.</summary>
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
        GameData.SaveGameData.ngCounter = 1;
        GameData.SaveGameData.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
        SaveManager.SaveGame();
        Back();
    }

    protected override void OnConfirmed()
    {
        GameData.Difficulty = GameData.DifficultyLevel.NEW_GAME_PLUS;
        MonitorOverlay.Instance.ShowBlackScreen(() =>
        {
            GameData.SaveGameData.ngPlus = true;
            NewRun.Begin();
        });
    }
}
