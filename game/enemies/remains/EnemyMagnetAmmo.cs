/*
 * Carries rounds to the player: Leave takes a drop from the pool and fills it, IsWanted tells
 * whether the inventory has room, and Use adds the rounds.
 */
namespace Drossen;

public sealed class EnemyMagnetAmmo : AbstractMagnetDrop
{
    public const string NAME = "EnemyMagnetAmmo";

    private InventoryLootItemVO _data = new();

    protected override string Label => GameData.GetAmmoData(_data.id)?.Name ?? "";
    protected override int Amount => _data.amount;
    protected override string Sound => "UI/loot-pickup";
    protected override bool IsWanted => Inventory.Instance.SpaceAvailable(_data);

    public void SetData(InventoryLootItemVO data) => _data = data;

    /// <summary>False when so many lie about that there is none left.</summary>
    internal static bool Leave(Vector3 place, InventoryLootItemVO rounds)
    {
        if (MiscPool.Instance.GetFromPool<EnemyMagnetAmmo>(NAME) is not { } drop)
            return false;
        drop.Transform.Position = place;
        // A pooled drop may still hold its last rounds, so the new ones are set before Init starts
        // it.
        drop.SetData(rounds);
        drop.Init(Vector3.Zero);
        return true;
    }

    protected override void Use() => Inventory.Instance.AddItem(null, _data);
}
