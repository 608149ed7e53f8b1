namespace Drossen;

public sealed class GameplayModifiersItem : ValuedItem
{
    private GameplayModifiersItemVO _data = null!;

    private static List<string> Chosen => GameData.saveGameData.gameplayModifiers;

    public void Init(GameplayModifiersItemVO data)
    {
        _data = data;
        SetText(data.name);
        ShowState();
    }

    private void ShowState() => _valueLabel.Text = Chosen.Contains(_data.id) ? "¥" : "£";

    /// Some wait for the end of the game.
    public override void Confirm()
    {
        if (_data.afterEndGameOnly && !GameData.saveGameData.ngPlusAvailable)
        {
            EventManager.OnAbilitiesDenied.Dispatch();
            return;
        }
        if (!Chosen.Remove(_data.id))
            Chosen.Add(_data.id);
        SaveManager.SaveGame();
        ShowState();
        EventManager.OnMenuNavigate.Dispatch();
    }
}
