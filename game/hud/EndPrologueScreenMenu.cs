/*
 * Offers two links and the way back to the start screen. SetupActions fills the item list and
 * binds the actions; Show sets the texts and takes out links that have no address.
 */
namespace Drossen;

public sealed class EndPrologueScreenMenu : MenuView
{
    internal MenuItem _btnWishlist = null!, _btnDiscord = null!, _btnExitToStartScreen = null!;

    protected override void SetupActions()
    {
        _items = [_btnWishlist, _btnDiscord, _btnExitToStartScreen];
        _btnWishlist.SetAction(() => Browser.OpenStore(GameData.locale.fullGameURL));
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
        // Has to follow the two assignments of inactive above, which it reads.
        _items.RemoveAll(item => item.inactive);
        base.Show();
    }

    private void Exit()
    {
        // Comes first, so that a second press doesn't save and leave again.
        _btnExitToStartScreen.DisableConfirm();
        SaveManager.SaveGame();
        MonitorOverlay.Instance.ShowBlackScreen(NewRun.Leave);
    }
}
