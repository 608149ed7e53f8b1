/*
 * Asks for a held confirmation before it leads on to the difficulty selection.
 */
namespace Drossen;

public sealed class NewGameConfirm : HeldConfirmView
{
    protected override string Info => GameData.Locale.newGameConfirmMessage;

    protected override void OnConfirmed() => StartScreen.Instance.ChangeView(StartScreen.View.DIFFICULTY_SELECTION);
}
