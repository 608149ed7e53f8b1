/*
 * Shows its symbol once the current part's name matches the one given to Init, and leaves it
 * shown. Init has to run after OnCreate, which would hide a symbol that Init had already shown for
 * a known part.
 */
namespace Drossen;

/// <summary>Marks a way out of a part on the map, once the player has been there.</summary>
public sealed class MapPassageSymbol : Component
{
    internal SceneObject _symbol = null!;
    private string _relatedLevelPart = "";

    public void Init(string relatedLevelPart)
    {
        _relatedLevelPart = relatedLevelPart;
        EventManager.OnCurrentLevelPartNameUpdated.Add(OnCurrentLevelPartNameUpdated);
        Transform.Position = Transform.Position with { Y = 1 };
        _symbol.Active = GameData.Knows(relatedLevelPart);
    }

    public void SwitchMaterial(Material material) => _symbol.Get<Renderer>()!.Material = material;

    protected override void OnCreate() => _symbol.Active = false;

    private void OnCurrentLevelPartNameUpdated()
    {
        if (GameData.CurrentLevelPartName != _relatedLevelPart)
            return;
        // One match is enough, so later changes of part no longer reach this symbol.
        EventManager.OnCurrentLevelPartNameUpdated.Remove(OnCurrentLevelPartNameUpdated);
        _symbol.Active = true;
    }
}
