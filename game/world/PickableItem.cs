namespace Drossen;

/// An item that lies in the world.
public sealed partial class PickableItem : AbstractInteractable
{
    internal string _itemId = "";
    /// Stays in the level though the player has found it before.
    internal bool _persistentItem;

    public string itemId => _itemId;
    public bool persistentItem => _persistentItem;
    public int levelPartIndex { get; set; }
}
