namespace Drossen;

/// <summary>A carried gadget: some are used up one by one, others work as long as they are equipped.</summary>
public abstract class AbstractGadget : Component, IGadget
{
    protected IShooter _owner = null!;

    public string Id => GetType().Name;
    public int Amount { get; protected set; }

    public virtual void Init(IShooter owner, int amount)
    {
        _owner = owner;
        Amount = amount;
        EventManager.OnGadgetUpdate.Dispatch(this);
    }

    /// <summary>Uses up one. The inventory removes a gadget with none left.</summary>
    public virtual void Use()
    {
        Amount--;
        EventManager.OnGadgetUpdate.Dispatch(this);
        CollectionAchievements.Count(GameData.PersistentAchData.usedGadgets, Id, SteamAchievementsManager.Stat_UsedGadgets);
    }

    public void CheckForAmountUpdate()
    {
        Amount = Inventory.Instance.GetGadgetAmount(Id);
        EventManager.OnGadgetUpdate.Dispatch(this);
    }

    protected override void OnDisable() => StopAll();
}
