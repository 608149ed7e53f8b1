/*
 * A row that switches one modifier on or off in the saved game. The ids in the save are the only
 * record of what is on, and ShowState reads them back after every change.
 */
namespace Drossen;

public sealed class GameplayModifiersItem : ValuedItem
{
    private GameplayModifiersItemVO _data = null!;
    private bool _isOn, _isToCome;

    private static List<string> Chosen => GameData.SaveGameData.gameplayModifiers;

    /// <summary>
    /// Being on counts before being still to come.
    /// </summary>
    protected override Color RestColor => _isOn ? OWNED_COLOR : _isToCome ? UNFOCUSED_COLOR : FREE_COLOR;

    public void Init(GameplayModifiersItemVO data)
    {
        (_data, _isToCome) = (data, data.afterEndGameOnly && !GameData.SaveGameData.ngPlusAvailable);
        SetText(data.Name);
        ShowState();
        // Comes last, because it applies RestColor, which depends on the state just read.
        Unfocus();
    }

    private void ShowState()
    {
        _isOn = Chosen.Contains(_data.id);
        _valueLabel.Text = _isOn ? "¥" : "£";
    }

    /// <summary>Some wait for the end of the game.</summary>
    public override void Confirm()
    {
        if (_isToCome)
        {
            EventManager.OnAbilitiesDenied.Dispatch();
            return;
        }
        // Remove returns false if the id was not there, so one line switches off and the next
        // switches on.
        if (!Chosen.Remove(_data.id))
            Chosen.Add(_data.id);
        SaveManager.SaveGame();
        ShowState();
        EventManager.OnMenuNavigate.Dispatch();
    }
}
