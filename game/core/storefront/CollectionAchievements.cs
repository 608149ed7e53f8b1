namespace Drossen;

/// <summary>Achievements for finding or using every weapon, gadget, ability and radio. Each id counts once in all runs of the player together.</summary>
internal static class CollectionAchievements
{
    internal static void CountFoundWeapon(InventoryLootItemVO item)
    {
        if (item.itemType == InventoryLootItemVO.ItemType.SHOOTING_WEAPON)
            Count(GameData.PersistentAchData.foundShootingWeapons, item.id, SteamAchievementsManager.Stat_FoundShooting);
        else if (item.itemType == InventoryLootItemVO.ItemType.MELEE_WEAPON)
            Count(GameData.PersistentAchData.foundMeleeWeapons, item.id, SteamAchievementsManager.Stat_FoundMelee);
    }

    /// <param name="ids">One of the lists of `GameData.PersistentAchData`.</param>
    internal static void Count(List<string> ids, string id, string stat)
    {
        if (ids.Contains(id) || GameData.PlayingDailyChallenge)
            return;
        ids.Add(id);
        SaveManager.SavePersistentAchData();
        SteamAchievementsManager.Instance.IncreaseStat(stat, 1);
    }
}
