/*
 * Lets the player pick one of four difficulties and starts a new run with it. The position of a
 * row in _items doubles as its DifficultyLevel, both for the action of the row and for the
 * description of the one in focus. Every move of the focus rewrites the description; confirming a
 * row locks the view and hands the start of the run to the black screen.
 */
namespace Drossen;

/// <summary>The last step before a new run. What is in focus says what it changes.</summary>
public sealed class DifficultySelection : MenuView
{
    internal MenuItem _btnEasy = null!, _btnMedium = null!, _btnHard = null!, _btnNightmare = null!;
    internal Label _description = null!, _factors = null!;
    private bool _chosen;

    protected override void SetupActions()
    {
        // The order has to match the values of DifficultyLevel from 0 up, and the order of the
        // descriptions in Describe.
        _items = [_btnEasy, _btnMedium, _btnHard, _btnNightmare];
        for (int i = 0; i < _items.Count; i++)
        {
            // A copy for each pass: the lambda would otherwise share i, which is 4 by the time a
            // row is confirmed.
            var difficulty = (GameData.DifficultyLevel)i;
            _items[i].SetAction(() => Select(difficulty));
        }
        base.SetupActions();
    }

    public override void Show()
    {
        var texts = GameData.Locale;
        _btnEasy.SetText(texts.easy);
        _btnMedium.SetText(texts.medium);
        _btnHard.SetText(texts.hard);
        _btnNightmare.SetText(texts.nightmare);
        base.Show();
        Describe();
    }

    protected override void NavigateToItem(int itemInd)
    {
        base.NavigateToItem(itemInd);
        Describe();
    }

    private void Describe()
    {
        var texts = GameData.Locale;
        _description.Text = ((string[])[texts.easyDescription, texts.mediumDescription, texts.hardDescription, texts.nightmareDescription])[_focusedItemInd];
        var difficulty = (GameData.DifficultyLevel)_focusedItemInd;
        // A level without factors throws here, so each row needs an entry.
        var (received, dealt, score) = GameData.FactorsOf(difficulty)!.Value;
        float announced = GameData.HardBlowFactor(difficulty, received);
        // Factors are written as whole percentages: 1.5 becomes 150%.
        _factors.Text = $"{texts.damageReceivedFactor}: {received * 100:0}%\n{texts.damageWarnedFactor}: {announced * 100:0}%\n{texts.damageDealtFactor}: {dealt * 100:0}%\n{texts.leaderboardScore}: {score * 100:0}%";
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        // Once a level is chosen, Back is ignored, so the view cannot change while the run is
        // being started.
        if (Input.Pressed("Back") && !_chosen)
            Back();
    }

    public override void Back()
    {
        base.Back();
        StartScreen.Instance.ChangeView(StartScreen.View.MAIN_MENU);
    }

    private void Select(GameData.DifficultyLevel difficulty)
    {
        _chosen = true;
        // All rows are disabled, not just the chosen one, so no second level can be confirmed
        // during the fade.
        foreach (var item in _items)
            item.DisableConfirm();
        MonitorOverlay.Instance.ShowBlackScreen(() =>
        {
            // The old run is wiped before the difficulty is set, and the new one begins last, with
            // the chosen level in place.
            NewRun.Wipe();
            GameData.Difficulty = difficulty;
            NewRun.Begin();
        });
    }
}
