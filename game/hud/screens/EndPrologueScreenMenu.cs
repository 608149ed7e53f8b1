/*
 * Lists the ways out after the prologue. SetupActions passes each row to Arrange with a condition:
 * the two link rows depend on an address in the locale that isn't empty, the way back has no
 * condition. Show writes the labels, and Exit saves the game before the black screen is given
 * NewRun.Leave.
 */
namespace Drossen;

public sealed class EndPrologueScreenMenu : MenuView
{
    internal float _rowHeight;
    internal MenuItem _btnWishlist = null!, _btnDiscord = null!, _btnExitToStartScreen = null!;

    protected override void SetupActions()
    {
        Arrange(_rowHeight,
        [
            (_btnWishlist, GameData.Locale.fullGameURL != ""),
            (_btnDiscord, GameData.Locale.discordURL != ""),
            (_btnExitToStartScreen, true),
        ]);
        _btnWishlist.SetAction(() => Browser.OpenStore(GameData.Locale.fullGameURL));
        _btnDiscord.SetAction(() => Browser.Open(GameData.Locale.discordURL));
        _btnExitToStartScreen.SetAction(Exit);
        base.SetupActions();
    }

    public override void Show()
    {
        _btnWishlist.SetText(GameData.Locale.menuWishlist);
        _btnDiscord.SetText(GameData.Locale.menuDiscord);
        _btnExitToStartScreen.SetText(GameData.Locale.menuBackToStartScreen);
        base.Show();
    }

    private void Exit()
    {
        _btnExitToStartScreen.DisableConfirm();
        SaveManager.SaveGame();
        MonitorOverlay.Instance.ShowBlackScreen(NewRun.Leave);
    }
}
