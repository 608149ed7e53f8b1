/*
 * Opens the board, hands it the input on each frame, and on going back destroys its rows, so that
 * old ones do not greet the next showing.
 */
namespace Drossen;

/// <summary>The board of the best runs.</summary>
public sealed class HighScores : MenuView
{
    internal HighScoresBoard _board = null!;

    public override void Show()
    {
        Object.Active = true;
        _board.Open();
    }

    protected override void OnFrame()
    {
        _board.Control();
        if (Input.Pressed("Back"))
            Back();
    }

    public override void Back()
    {
        base.Back();
        _board.EmptyItems();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }
}
