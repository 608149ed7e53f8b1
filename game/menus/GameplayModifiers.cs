/*
 * Lists the gameplay modifiers, with name, description and model of the one in focus. Each row is
 * filled from the record at the same index in GameplayModifiersData and does its own switching and
 * saving when confirmed.
 */
namespace Drossen;

/// <summary>Changes to the rules, to be switched on and off.</summary>
public sealed class GameplayModifiers : CatalogueView<GameplayModifiersItem>
{
    protected override string RowTemplate => "UI/GameplayModifiersItem";
    protected override int Count => GameData.GameplayModifiersData.items.Count;
    protected override GameEvent<int, int> PageShown => EventManager.OnGameplayModifiersUpdate;
    protected override string Text => $"{Data(List.Focused).Name}\n{Data(List.Focused).Description}";
    protected override string Model => "Objects/Modifiers/" + Data(List.Focused).resource;

    private static GameplayModifiersItemVO Data(int index) => GameData.GameplayModifiersData.items[index];

    protected override void Fill(GameplayModifiersItem row, int index) => row.Init(Data(index));

    protected override void ReadKeys(bool isClicked)
    {
        // A click or confirmation goes to the focused row, and the base class reads no keys in
        // that frame.
        if (isClicked || IsConfirmed)
            Focused.Confirm();
        else
            base.ReadKeys(isClicked);
    }
}
