namespace Drossen;

/// A carried gadget: some are used up one by one, others work as long as they are equipped.
public abstract class AbstractGadget : Component, IGadget
{
    protected IShooter _owner = null!;

    public string id => GetType().Name;
    public int amount { get; protected set; }

    public virtual void Init(IShooter owner, int amount)
    {
        _owner = owner;
        this.amount = amount;
        EventManager.OnGadgetUpdate.Dispatch(this);
    }

    /// Uses up one. The inventory removes a gadget with none left.
    public virtual void Use()
    {
        amount--;
        EventManager.OnGadgetUpdate.Dispatch(this);
        CollectionAchievements.Count(GameData.persistentAchData.usedGadgets, id, SteamAchievementsManager.Stat_UsedGadgets);
    }

    public void CheckForAmountUpdate()
    {
        amount = Inventory.Instance.GetGadgetAmount(id);
        EventManager.OnGadgetUpdate.Dispatch(this);
    }

    protected override void OnDisable() => StopAll();
}
