namespace Drossen;

public sealed class EndPrologueScreenMenu : MenuView
{
    internal MenuItem _btnWishlist = null!, _btnDiscord = null!, _btnExitToStartScreen = null!;

    protected override void SetupActions()
    {
        _items = [_btnWishlist, _btnDiscord, _btnExitToStartScreen];
        _btnWishlist.SetAction(OpenSteamPage);
        _btnDiscord.SetAction(() => Browser.Open(GameData.locale.discordURL));
        _btnExitToStartScreen.SetAction(Exit);
        base.SetupActions();
    }

    public override void Show()
    {
        _btnWishlist.inactive = GameData.locale.fullGameURL == "";
        _btnDiscord.inactive = GameData.locale.discordURL == "";
        _btnWishlist.SetText(GameData.locale.menuWishlist);
        _btnDiscord.SetText(GameData.locale.menuDiscord);
        _btnExitToStartScreen.SetText(GameData.locale.menuBackToStartScreen);
        _items.RemoveAll(item => item.inactive);
        base.Show();
    }

    private static void OpenSteamPage()
    {
        if (IStorefront.Current is { } storefront)
            storefront.OpenPage(GameData.locale.fullGameURL);
        else
            Browser.Open(GameData.locale.fullGameURL);
    }

    private void Exit()
    {
        _btnExitToStartScreen.DisableConfirm();
        SaveManager.SaveGame();
        MonitorOverlay.Instance.ShowBlackScreen(NewRun.Leave);
    }
}
