namespace Drossen;

public sealed class EndPrologueScreenMenu : MenuView
{
    internal float _rowHeight;
    internal MenuItem _btnWishlist = null!, _btnDiscord = null!, _btnExitToStartScreen = null!;

    protected override void SetupActions()
    {
        Arrange(_rowHeight,
        [
            (_btnWishlist, GameData.locale.fullGameURL != ""),
            (_btnDiscord, GameData.locale.discordURL != ""),
            (_btnExitToStartScreen, true),
        ]);
        _btnWishlist.SetAction(() => Browser.OpenStore(GameData.locale.fullGameURL));
        _btnDiscord.SetAction(() => Browser.Open(GameData.locale.discordURL));
        _btnExitToStartScreen.SetAction(Exit);
        base.SetupActions();
    }

    public override void Show()
    {
        _btnWishlist.SetText(GameData.locale.menuWishlist);
        _btnDiscord.SetText(GameData.locale.menuDiscord);
        _btnExitToStartScreen.SetText(GameData.locale.menuBackToStartScreen);
        base.Show();
    }

    private void Exit()
    {
        _btnExitToStartScreen.DisableConfirm();
        SaveManager.SaveGame();
        MonitorOverlay.Instance.ShowBlackScreen(NewRun.Leave);
    }
}
