namespace Drossen.Workbench;

/// <summary>What the robot does with the things it carries: heals, takes another gun when its own is empty, and makes room.</summary>
internal sealed class Bag(Hands hands)
{
    private const int HURT = 50;
    private const float REST = 4, STEP = 0.3f, CLOSING_TIME = 0.5f;

    private bool _isDone;

    internal bool Open(PlayerMain player)
    {
        if (FindNeed(player).Row < 0 || !hands.Tap(Key.I, REST))
            return false;
        _isDone = false;
        return true;
    }

    /// <summary>While the inventory is shown: to the row, the key, and out again.</summary>
    internal void Use(PlayerMain player)
    {
        var (row, key) = FindNeed(player);
        int focused = Inventory.Instance.InventoryItems.FindIndex(thing => thing == InventoryView.Instance.Focused);
        if (_isDone || row < 0)
            hands.Tap(Key.Escape, CLOSING_TIME);
        else if (focused != row)
            hands.Tap(focused < row ? Key.Down : Key.Up, STEP);
        else
            _isDone = hands.Tap(key, STEP);
    }

    private static (int Row, Key Key) FindNeed(PlayerMain player)
    {
        var things = Inventory.Instance.InventoryItems;
        int row = player.Life < HURT ? things.FindIndex(thing => thing.id.StartsWith("medikit")) : player.Armor == 0 ? things.FindIndex(thing => thing.id.StartsWith("armor")) : -1;
        if (row < 0 && player.PrimaryWeapon is not { Ammo: > 0 })
            row = things.FindIndex(IsLoaded);
        return row < 0 && Inventory.Instance.Taken >= Inventory.Capacity ? (FindSpare(things, player), Key.X) : (row, Key.Enter);
    }

    /// <summary>There must be room for a key: out goes what is useless, then what heals, then a second gun.</summary>
    private static int FindSpare(List<InventoryLootItemVO> things, PlayerMain player)
    {
        int spare = things.FindIndex(thing => IsUseless(thing, player));
        if (spare < 0)
            spare = things.FindIndex(thing => thing.itemType == InventoryLootItemVO.ItemType.CONSUMABLE);
        return spare >= 0 ? spare : things.FindIndex(thing => thing.itemType == InventoryLootItemVO.ItemType.SHOOTING_WEAPON && thing.id != player.PrimaryWeapon?.Id);
    }

    private static bool IsLoaded(InventoryLootItemVO thing) => thing.itemType == InventoryLootItemVO.ItemType.SHOOTING_WEAPON && Inventory.Instance.GetAmmo(thing.id) > 0;

    private static bool IsUseless(InventoryLootItemVO thing, PlayerMain player) => thing.id != player.PrimaryWeapon?.Id && thing.id != GameData.SaveGameData.equippedMeleeWeapon?.id && thing.itemType switch
    {
        InventoryLootItemVO.ItemType.AMMO => !Inventory.Instance.InventoryItems.Exists(gun => GameData.GetWeaponData(gun.id)?.ammoType == thing.id),
        InventoryLootItemVO.ItemType.CONSUMABLE => thing.id == "bandages",
        InventoryLootItemVO.ItemType.KEY_ITEM => false,
        _ => !IsLoaded(thing),
    };
}
