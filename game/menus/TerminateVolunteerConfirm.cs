namespace Drossen;

/// <summary>Asks whether to kill the current volunteer, to start the level again with the next one.</summary>
public sealed class TerminateVolunteerConfirm : MenuView
{
    private const int DAMAGE = 99999;

    internal Label _question = null!;
    internal MenuItem _btnProceed = null!, _btnBack = null!;

    protected override void SetupActions()
    {
        _items = [_btnProceed, _btnBack];
        _btnProceed.SetAction(Terminate);
        _btnBack.SetAction(Back);
        base.SetupActions();
    }

    public override void Show()
    {
        var texts = GameData.Locale;
        _question.Text = GameData.VolunteersLeft is <= 1 ? texts.pauseMenuTerminateLastVolunteerQuestion : texts.pauseMenuTerminateVolunteerQuestion;
        _btnProceed.SetText(texts.pauseMenuTerminateVolunteerProceed.ToUpperInvariant());
        _btnBack.SetText(texts.back.ToUpperInvariant());
        base.Show();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Input.Pressed("Back"))
            Back();
    }

    public override void Back()
    {
        base.Back();
        PauseScreen.Instance.ChangeView(PauseScreen.View.PAUSE_MENU);
    }

    /// <summary>Deals a blow that kills at every difficulty. A shield still holds it off.</summary>
    private void Terminate()
    {
        Back();
        PlayerMain.Instance.Take(new(DAMAGE, PlayerMain.Instance.Transform.Position, Cause: GameData.Locale.deathByRequest));
    }
}
