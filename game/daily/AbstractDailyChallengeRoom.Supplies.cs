/*
 * Gives the player loot in two ways. SpawnSupplyBox takes a box from the pool, fills it from the
 * configured loot and puts it in a randomly picked area. HandleDrops checks ammo, health and armor
 * separately, so one enemy can leave all three. Health and armor share the rule in
 * DropConditionMet, but each has its own wait counter.
 */
namespace Drossen;

/// <summary>Supplies during a daily challenge: boxes that fall from the sky, and drops of dead enemies.</summary>
public abstract partial class AbstractDailyChallengeRoom
{
    private const int HEALTH_DROP_COUNTER_THRESHOLD = 3, ARMOR_DROP_COUNTER_THRESHOLD = 3, HIGH_SCORE_ENEMY_THRESHOLD = 1500;
    /// <summary>With this share of his life or armor the player gets no more of it.</summary>
    private const float ENOUGH = 0.8f;

    private int _healthDropWaitCounter = HEALTH_DROP_COUNTER_THRESHOLD, _armorDropWaitCounter = ARMOR_DROP_COUNTER_THRESHOLD;
    private DailyChallengeSupplyBoxSpawnArea _supplyBoxSpawnArea = null!;

    private void SpawnSupplyBox()
    {
        if (MiscPool.Instance.GetFromPool<DailyChallengeSupplyBox>(DailyChallengeSupplyBox.NAME) is not { } box)
            return;
        FillBox(box);
        _supplyBoxSpawnArea = Rng.Pick(_supplyBoxSpawnAreas);
        var offset = Rng.InCircle * _supplyBoxSpawnArea.Radius;
        // The circle's Y becomes Z, so the box is shifted sideways only and keeps the area's
        // height.
        box.Transform.Position = _supplyBoxSpawnArea.Transform.Position + new Vector3(offset.X, 0, offset.Y);
    }

    private static void FillBox(DailyChallengeSupplyBox box)
    {
        for (int count = GetGadgetsInSupplyBoxAmount(); count > 0; count--)
        {
            var loot = Rng.Pick(Config.suppliesBoxesLoot);
            box.Fill(new() { itemTypeString = loot.itemTypeString, id = loot.id, amount = loot.amount, rarity = loot.rarity }, fromJson: true);
        }
    }

    /// <summary>
    /// The switch is evaluated before the comparison and yields the chance of two items. At wave
    /// index 5 it is 0.5: a draw of 0.4 gives 2, one of 0.6 gives 1.
    /// </summary>
    private static int GetGadgetsInSupplyBoxAmount() => Rng.Value < DailyChallengeData.CurrentWaveInd switch { <= 3 => 0.3f, <= 7 => 0.5f, _ => 0.75f } ? 2 : 1;

    private void HandleDrops(SceneObject enemy)
    {
        if (Rng.Value < DailyChallengeMisc.DropAmmoProbability(enemy))
            DropAmmo(enemy);
        if (DropHealthConditionMet(enemy))
            Drop<EnemyMagnetHealth>(EnemyMagnetHealth.NAME, enemy, drop => drop.SetAmount(DailyChallengeMisc.GetDroppedHealthAmount(enemy)));
        if (DropArmorConditionMet(enemy))
            Drop<EnemyMagnetArmor>(EnemyMagnetArmor.NAME, enemy, drop => drop.SetAmount(DailyChallengeMisc.GetDroppedArmorAmount(enemy)));
    }

    private static bool DropConditionMet(SceneObject enemy, float chance, int left, int most, ref int waitCounter, int threshold)
    {
        // Enemies worth 1500 points or more go by chance alone, whatever the player has left, and
        // don't move the counter.
        if (DailyChallengeMisc.PointsOf(enemy) >= HIGH_SCORE_ENEMY_THRESHOLD)
            return Rng.Value < chance;
        // At 80 of 100 nothing drops and the counter stands still; at 79 the wait goes on where it
        // stopped.
        if (left >= ENOUGH * most)
            return false;
        // From 3, three enemies leave nothing and bring the counter to 0; the fourth drops and
        // sets it back to 3.
        bool isDue = waitCounter == 0;
        waitCounter = isDue ? threshold : waitCounter - 1;
        return isDue;
    }

    private bool DropHealthConditionMet(SceneObject enemy) =>
        DropConditionMet(enemy, 0.75f, PlayerMain.Instance.Life, PlayerMain.Instance.MaxHealth, ref _healthDropWaitCounter, HEALTH_DROP_COUNTER_THRESHOLD);

    private bool DropArmorConditionMet(SceneObject enemy) =>
        DropConditionMet(enemy, 0.6f, PlayerMain.Instance.Armor, PlayerMain.Instance.MaxArmor, ref _armorDropWaitCounter, ARMOR_DROP_COUNTER_THRESHOLD);

    /// <summary>For one of the weapons of the day.</summary>
    private static void DropAmmo(SceneObject enemy)
    {
        // Without a second weapon the first is taken and no number is drawn.
        string weapon = DailyChallengeData.SecondRangedWeaponId is { } second && Rng.Value >= 0.5f ? second : DailyChallengeData.FirstRangedWeaponId;
        string id = GameData.GetWeaponData(weapon)!.ammoType;
        int amount = DailyChallengeMisc.GetDroppedAmmoAmount(enemy, id);
        Drop<EnemyMagnetAmmo>(EnemyMagnetAmmo.NAME, enemy, drop => drop.SetData(new(InventoryLootItemVO.ItemType.AMMO, id, amount)));
    }

    private static void Drop<T>(string name, SceneObject enemy, Action<T> fill) where T : AbstractCollectible
    {
        // When the pool has none, the drop is skipped and fill doesn't run.
        if (MiscPool.Instance.GetFromPool<T>(name) is not { } drop)
            return;
        drop.Transform.Position = enemy.Transform.Position + new Vector3(2 * Rng.InSphere.X, 0, 2 * Rng.InSphere.Z);
        fill(drop);
        drop.Init(Vector3.Zero);
    }
}
