/*
 * Offers the ways out of a pause: back to play, to the options, to ending the volunteer, or to the
 * start screen. The texts are written anew at each Show, and the note on leaving follows the focus
 * in every frame.
 */
namespace Drossen;

public sealed class PauseMenu : MenuView
{
    internal MenuItem _btnResume = null!, _btnOptions = null!, _btnTerminate = null!, _btnExit = null!;
    /// <summary>What leaving costs, while the way out has the focus.</summary>
    internal Label _exitNote = null!;

    protected override void SetupActions()
    {
        // The order counts: the base's Show focuses index 0, which is the row that resumes.
        _items = [_btnResume, _btnOptions, _btnTerminate, _btnExit];
        _btnResume.SetAction(PauseScreen.Instance.Hide);
        _btnOptions.SetAction(() => PauseScreen.Instance.ChangeView(PauseScreen.View.OPTIONS));
        _btnTerminate.SetAction(() => PauseScreen.Instance.ChangeView(PauseScreen.View.TERMINATE_VOLUNTEER_CONFIRM));
        _btnExit.SetAction(Exit);
        base.SetupActions();
    }

    public override void Show()
    {
        var texts = GameData.Locale;
        _btnResume.SetText(texts.pauseMenuResume.ToUpperInvariant());
        _btnOptions.SetText(texts.menuOptions.ToUpperInvariant());
        _btnTerminate.SetText(texts.pauseMenuTerminateVolunteer.ToUpperInvariant());
        _btnExit.SetText(texts.pauseMenuExit.ToUpperInvariant());
        // A daily challenge has no note; otherwise level 0 has its own, and later levels share
        // one.
        _exitNote.Text = GameData.PlayingDailyChallenge ? "" : GameData.SaveGameData.level == 0 ? texts.pauseMenuExitFirstNote : texts.pauseMenuExitNote;
        base.Show();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        _exitNote.Enabled = FocusedRow == _btnExit;
    }

    /// <summary>The game stands still to the end: nobody dies on the way out.</summary>
    private void Exit()
    {
        // Keeps a second press during the fade from starting the exit again.
        _btnExit.DisableConfirm();
        PauseScreen.Instance._isLeaving = true;
        // The fade runs in real time because NewRun.Leave sets the time scale back to 1 only when
        // it is called at the end.
        MonitorOverlay.Instance.ShowBlackScreen(NewRun.Leave, inRealTime: true);
    }
}
