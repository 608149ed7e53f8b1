namespace Drossen;

public sealed class NewGameIronManConfirm : HeldConfirmView
{
    internal Label _description = null!;

    protected override string Info => GameData.locale.newGameIronManConfirmMessage;

    protected override void SetTexts()
    {
        base.SetTexts();
        _description.Text = GameData.locale.newGameIronManDescription;
    }

    protected override void OnConfirmed()
    {
        GameData.difficulty = GameData.DIFFICULTIES.IRON_MAN;
        MonitorOverlay.Instance.ShowBlackScreen(() =>
        {
            GameData.saveGameData.ironMan = true;
            NewRun.Begin();
        });
    }
}
