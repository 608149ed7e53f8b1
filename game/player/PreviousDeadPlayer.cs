/*
 * Fills a lootable body from the saved record of the dead volunteer and puts his name into the
 * hint. The marks start at the scene's `LineStart`, or at the player where there is none. They and
 * the map sign remain until the loot is closed with nothing left in it.
 */
using static Drossen.InventoryLootItemVO;

namespace Drossen;

/// <summary>The body of the volunteer before, with what is left on it. It was dragged there, and the marks lead to it.</summary>
public sealed class PreviousDeadPlayer : AbstractLootable
{
    internal PowerLine _marks = null!;
    internal SceneObject _mapSign = null!;

    protected override void OnCreate()
    {
        base.OnCreate();
        _marks._from = (Scenes.Find("LineStart")?.Transform ?? PlayerMain.Instance.Transform).Position;
        var dead = GameData.SaveGameData.previousDeadPlayerData;
        // Weapons that the player already carries are left out; other items are added regardless.
        foreach (var item in dead.stuff)
            if (item.itemType is not (ItemType.SHOOTING_WEAPON or ItemType.MELEE_WEAPON) || !Inventory.Instance.ContainsItem(item.id))
                Fill(Copy(item), fromJson: false);
        _hint = GameData.Locale.recoverPreviousDeadPlayerStuff
            .Replace("__employeeFirstName__", dead.employeeData.firstName).Replace("__employeeLastName__", dead.employeeData.lastName);
    }

    protected override void OnClosed()
    {
        base.OnClosed();
        if (Empty)
            (_marks._isDone, _mapSign.Active) = (true, false);
    }

    /// <summary>
    /// New objects keep the loot apart from the saved entries. An upgraded stat carries a type and
    /// a value instead of an amount.
    /// </summary>
    private static InventoryLootItemVO Copy(InventoryLootItemVO item) => item.itemType == ItemType.LOOTABLE_UPGRADED_STAT
        ? new(item.itemType, item.id, item.lootableUpgradedStatType, item.lootableUpgradedStatValue)
        : new(item.itemType, item.id, item.amount);
}
