namespace Drossen;

/// Gives the volunteer up.
public sealed class TerminateVolunteerConfirm : MenuView
{
    private const int DAMAGE = 99999;
    private const float READING = 0.5f;

    private double _shown;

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
        _shown = Time.RealNow;
        var texts = GameData.locale;
        _question.Text = GameData.volunteersLeft is <= 1 ? texts.pauseMenuTerminateLastVolunteerQuestion : texts.pauseMenuTerminateVolunteerQuestion;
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
        PauseScreen.Instance.ChangeView(PauseScreen.VIEWS.PAUSE_MENU);
    }

    /// A hit like any other: a shield or much life may withstand it.
    private void Terminate()
    {
        if (Time.RealNow - _shown < READING)
            return;         // the second press of two is no answer
        Back();
        PlayerMain.Instance.Take(new(DAMAGE, PlayerMain.Instance.Transform.Position, Cause: GameData.locale.deathByRequest));
    }
}
