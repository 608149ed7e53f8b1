/*
 * Sets its own search hint and, once emptied, switches off its map symbol if it has one, without
 * waiting for the box to be destroyed.
 */
namespace Drossen;

/// <summary>What the player has laid down.</summary>
public sealed class DroppedBox : VanishingBox
{
    internal SceneObject? _mapSymbol;

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.searchDroppedBoxMessage;
    }

    protected override void OnEmptied()
    {
        if (_mapSymbol != null)
            _mapSymbol.Active = false;
    }
}
