using Drossen.Workbench;

namespace Drossen.Tests.Combat;

public class EnergyWeaponTests : RangeTest
{
    private IWeapon Gun => Player.primaryWeapon!;

    /// A blow hurts the nearest; from there it leaps on, by half each time.
    [Fact]
    public void A_batons_blow_leaps_on_to_two_others()
    {
        Enter("ElectricBaton");
        Dummy[] row = [AddDummy(0, 4), AddDummy(5, 8), AddDummy(-5, 10), AddDummy(0, 13)];
        Hold(Key.MouseLeft, FRAME);
        Play(1);
        int damage = DamageOf("ElectricBaton");
        Assert.Equal([damage, damage / 2, damage / 4, 0], row.Select(dummy => dummy.Taken));
    }

    [Fact]
    public void A_railgun_charges_a_second_for_each_shot_and_wants_fifteen_cells()
    {
        Enter("Railgun");
        GameData.saveGameData.inventoryItems.Find(item => item.itemType == InventoryLootItemVO.ITEM_TYPE.AMMO)!.amount = 20;
        EventManager.OnPrimaryWeaponSwap.Dispatch("Railgun");
        Dummy[] row = [AddDummy(0, 10), AddDummy(0, 15)];
        Press(Key.MouseRight);
        Hold(Key.MouseLeft, 0.9f);
        Play(1);
        Assert.Equal((20, 0), (Gun.ammoInClip, row[0].Hits));
        Hold(Key.MouseLeft, 4);
        Assert.Equal((5, 1, 1), (Gun.ammoInClip, row[0].Hits, row[1].Hits));
    }
}
