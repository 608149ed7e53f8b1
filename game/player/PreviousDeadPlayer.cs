using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// The body of the volunteer before, with what is left on it.
public sealed class PreviousDeadPlayer : AbstractLootable
{
    protected override void OnCreate()
    {
        base.OnCreate();
        var dead = GameData.saveGameData.previousDeadPlayerData;
        foreach (var item in dead.stuff)
            if (item.itemType is not (ITEM_TYPE.SHOOTING_WEAPON or ITEM_TYPE.MELEE_WEAPON) || !Inventory.Instance.ContainsItem(item.id))
                Fill(Copy(item), fromJson: false);
        _hint = GameData.locale.recoverPreviousDeadPlayerStuff
            .Replace("__employeeFirstName__", dead.employeeData.firstName).Replace("__employeeLastName__", dead.employeeData.lastName);
    }

    private static InventoryLootItemVO Copy(InventoryLootItemVO item) => item.itemType == ITEM_TYPE.LOOTABLE_UPGRADED_STAT
        ? new(item.itemType, item.id, item.lootableUpgradedStatType, item.lootableUpgradedStatValue)
        : new(item.itemType, item.id, item.amount);
}
