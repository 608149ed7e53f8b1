namespace Drossen;

/// Also takes the cycles back to the first, after a hold of its own.
public sealed class NewGamePlusConfirm : HeldConfirmView
{
    internal Label _description = null!, _resetMessage = null!, _resetCounterLabel = null!;
    internal SceneObject _resetDialog = null!;
    private Routine? _resetCountdown;

    protected override string Info => GameData.locale.newGamePlusConfirmMessage;

    protected override void SetTexts()
    {
        base.SetTexts();
        _description.Text = GameData.locale.newGamePlusDescription.Replace("{MAX_VOLUNTEERS_LEFT}", GameData.GetNGPlusVolunteersLeft().ToString());
        _resetMessage.Text = Controls.NameConfirm(GameData.locale.newGamePlusResetMessage);
    }

    public override void Show()
    {
        _resetDialog.Active = _resetCounterLabel.Enabled = false;
        base.Show();
    }

    protected override void OnFrame()
    {
        if (_resetDialog.Active)
        {
            Hold(ref _resetCountdown, _resetCounterLabel, GameData.locale.resetNGPlusCounter, ResetCycles);
            if (!Input.Pressed("Back"))
                return;
            Stop(_resetCountdown);
            _resetDialog.Active = false;
        }
        else if (Input.Pressed("Unequip"))
            _resetDialog.Active = true;
        else
            base.OnFrame();
    }

    private void ResetCycles()
    {
        GameData.saveGameData.ngCounter = 1;
        GameData.saveGameData.ngPlusVolunteersLeft = GameData.GetNGPlusVolunteersLeft();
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
