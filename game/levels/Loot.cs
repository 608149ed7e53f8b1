namespace Drossen;

/// What all levels do with the loot of their data: vary it, draw from it, and put it into containers.
internal static class Loot
{
    /// By up to a tenth.
    internal static int Vary(int value) => value + (int)Rng.Range(-0.1f * value, 0.1f * value);

    /// The level's own rows stay as they are.
    internal static List<InventoryLootItemVO> Copy(List<InventoryLootItemVO> rows, Func<InventoryLootItemVO, int> ammo) => rows.ConvertAll(row =>
        new InventoryLootItemVO(row.itemTypeString, row.id, row.itemTypeString switch
        {
            "AMMO" => ammo(row),
            "LOOTABLE_CASH" => Vary(row.amount),
            _ => row.amount,
        }, row.rarity));

    internal static void FilterByRarity(List<InventoryLootItemVO> rows) => rows.RemoveAll(row => Rng.Value <= row.rarity);

    /// One row or more for each, from the front of the list, but fewer than `limit`. Containers that stay empty go.
    internal static void Distribute(List<InventoryLootItemVO> rows, IEnumerable<AbstractLootable> containers, int limit)
    {
        foreach (var container in containers)
        {
            for (int count = rows.Count == 0 ? 0 : Rng.Range(1, Math.Min(rows.Count + 1, limit)); count > 0; count--)
            {
                container.Fill(rows[0], fromJson: true);
                rows.RemoveAt(0);
            }
            if (container.empty)
                container.Object.Destroy();
        }
    }
}
