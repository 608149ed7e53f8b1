using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>Dropping items. They appear on the floor once the view has closed.</summary>
public sealed partial class Inventory
{
    private const float DROP_RADIUS = 6, SAFE_DISTANCE = 8;

    private readonly List<InventoryLootItemVO> _itemsToDrop = [];
    private readonly List<Collider> _nearby = [];

    /// <summary>Removes an item from the inventory. It appears on the floor once the view has closed. Rounds that only this gun fired go with it, or they would take the slot that it leaves.</summary>
    internal void Drop(InventoryLootItemVO item)
    {
        _itemsToDrop.Add(item);
        InventoryItems.Remove(item);
        Play("UI/inventory-item-drop", 0.35f);
        TellDrop(item);
        if (RoundsOnlyFor(item) is { } rounds)
            Drop(rounds);
    }

    /// <summary>Tells listeners that an item was dropped. They compare its id with what is in the player's hands.</summary>
    private void TellDrop(InventoryLootItemVO item)
    {
        switch (item.itemType)
        {
            case ItemType.SHOOTING_WEAPON:
                if (Saved.equippedShootingWeapon?.id == item.id)
                    Saved.equippedShootingWeapon = null;
                _previouslyUsedRangedWeapons.Remove(item.id);
                EventManager.OnShootingWeaponDropped.Dispatch(item.id);
                break;
            case ItemType.MELEE_WEAPON:
                if (Saved.equippedMeleeWeapon?.id == item.id)
                    Saved.equippedMeleeWeapon = null;
                EventManager.OnMeleeWeaponDropped.Dispatch(item.id);
                break;
            case ItemType.GADGET:
                if (item == _gadgetInUse)
                    Saved.equippedGadget = _gadgetInUse = null;
                EventManager.OnGadgetDropped.Dispatch(item.id);
                break;
            case ItemType.AMMO:
                EventManager.OnAmmoCollectedOrDropped.Dispatch();
                break;
        }
    }

    /// <summary>Puts the dropped items into the container that is being searched, into one nearby, or into a new box.</summary>
    internal void PutDownDropped()
    {
        if (_itemsToDrop.Count == 0)
            return;
        var player = PlayerMain.Instance.Transform.Position;
        var boxPosition = player + Vector3.UnitY;
        var container = LootViewer.Instance.Owner ?? FindContainer(player);
        if (container == null && FindStation(player) is { } station)
        {
            boxPosition = station.Position + station.Forward * SAFE_DISTANCE;
            container = FindContainer(boxPosition);
        }
        if (container == null)
        {
            container = Templates.Create<DroppedBox>("Objects/Misc/DroppedBox")!;
            container.Transform.Position = boxPosition;
        }
        container.LookInside();
        foreach (var item in _itemsToDrop)
            container.Fill(item, fromJson: false);
        _itemsToDrop.Clear();
        if (LootViewer.Instance.Owner == container)
            LootViewer.Instance.Refresh(container.GetItems(), container);
    }

    private AbstractLootable? FindContainer(Vector3 center)
    {
        foreach (var collider in Nearby(center))
            if (collider.GetAbove<AbstractLootable>() is { Disabled: false } container)
                return container;
        return null;
    }

    /// <summary>A box must not lie inside it.</summary>
    private Transform? FindStation(Vector3 center)
    {
        foreach (var collider in Nearby(center))
            if (collider.GetAbove<UpgradeStation>() is { Disabled: false } station)
                return station.Transform;
        return null;
    }

    private List<Collider> Nearby(Vector3 center)
    {
        Physics.OverlapSphere(center, DROP_RADIUS, Layers.Mask("Interactables"), _nearby);
        return _nearby;
    }
}
