/*
 * Asks for a held confirmation, then starts an iron man run behind a black screen.
 */
namespace Drossen;

public sealed class NewGameIronManConfirm : HeldConfirmView
{
    internal Label _description = null!;

    protected override string Info => GameData.Locale.newGameIronManConfirmMessage;

    protected override void SetTexts()
    {
        base.SetTexts();
        _description.Text = GameData.Locale.newGameIronManDescription;
    }

    protected override void OnConfirmed()
    {
        GameData.Difficulty = GameData.DifficultyLevel.IRON_MAN;
        MonitorOverlay.Instance.ShowBlackScreen(() =>
        {
            // Must come before NewRun.Begin, which saves the game data and enters the level.
            GameData.SaveGameData.ironMan = true;
            NewRun.Begin();
        });
    }
}
