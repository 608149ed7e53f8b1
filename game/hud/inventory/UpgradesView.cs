/*
 * Sells a level's random stock of items and stat upgrades for cash. Reset draws the stock and has
 * to run before the first opening in a level. On opening, Restock and Withhold turn _stock, which
 * holds what is left to sell, into _availableUpgrades, which the base class turns into rows.
 * Confirm checks the offer in focus through Objection, takes the cash, delivers, and removes the
 * offer before the rows are refreshed.
 */
namespace Drossen;

/// <summary>The shop of the upgrade stations. What is bought is gone for the rest of the level, but there are always rounds for the guns that the player carries.</summary>
public sealed class UpgradesView : ListOverview<UpgradesItem, UpgradeVO>
{
    /// <summary>
    /// The limit counts only the drawn offers; those that are always available and the bandages
    /// come on top of it.
    /// </summary>
    private const int MAX_ITEMS_BESIDES_ALWAYS_AVAILABLE = 10, BANDAGES_PRICE = 250;
    private const float CASH_INCREMENT_DURATION = 1, ERROR_MESSAGE_DURATION = 2, BESIDE = 45;

    private static UpgradesView? _instance;
    internal AudioSource _audioSource = null!, _loopAudioSource = null!;
    internal Label _cash = null!, _outOfStock = null!, _transactionErrorMessageLabel = null!;
    private readonly List<UpgradeVO> _availableUpgrades = [];
    /// <summary>What the level still sells, in the order of the list, with what is not shown now: rounds that are sold out, and items that lie in a container next to the station.</summary>
    private readonly List<UpgradeVO> _stock = [];
    private CountingLabel _cashCounter = null!;
    private Routine? _hideTransactionErrorMessage;
    /// <summary>What was on offer is never withheld later, and keeps its place.</summary>
    private readonly HashSet<UpgradeVO> _seen = [];
    /// <summary>Shown in the row of what was just bought.</summary>
    private string _receipt = "";

    public static UpgradesView Instance => Single.Of(ref _instance, "UI/UpgradesView");

    public IReadOnlyList<UpgradeVO> AvailableUpgrades => _availableUpgrades;
    public override KeysHint.HintedAction[] Hints => Focused == null ? [KeysHint.HintedAction.BACK] : [KeysHint.HintedAction.UPGRADES_BUY, KeysHint.HintedAction.BACK];

    protected override bool MutesOthers => false;
    protected override AudioSource Voice => _audioSource;
    protected override SingleKindPool<UpgradesItem> Pool => UpgradeItemsPool.Instance;
    protected override IReadOnlyList<UpgradeVO> Things => _availableUpgrades;
    /// <summary>
    /// An empty shop shows the feedback line, even right after the last purchase; the receipt
    /// appears only while other offers are left.
    /// </summary>
    protected override string Description => Focused is { } offer ? Describe(offer)
        : _availableUpgrades.Count == 0 ? $"FEEDBACK #{GetHashCode()} SENT" : _receipt;
    /// <summary>Ignores a second press of the key that has opened the station.</summary>
    protected override bool IsConfirmed => base.IsConfirmed && !(IsOpening && Input.Pressed("Use"));

    protected override void OnCreate()
    {
        base.OnCreate();
        _cashCounter = new(this, _cash, CASH_INCREMENT_DURATION) { Prefix = "¢", InRealTime = true };
    }

    /// <summary>Draws the stock of the level that begins.</summary>
    public void Reset()
    {
        List<UpgradeVO> others = [];
        _availableUpgrades.Clear();
        _seen.Clear();
        // An offer gets in when its rarity is below a fresh roll, so a higher rarity gets in less
        // often: 0.8 passes on a roll of 0.9 but not on 0.5. Those marked as always available must
        // pass too; they only escape the limit.
        foreach (var offer in GameData.LevelData.upgrades)
            if (offer.rarity < Rng.Value)
                (offer.alwaysAvailable ? _availableUpgrades : others).Add(Copy(offer));
        // Shuffled before the cut, or the first ten in the level's data would win each time.
        Misc.Shuffle(others);
        _availableUpgrades.AddRange(others.Take(MAX_ITEMS_BESIDES_ALWAYS_AVAILABLE));
        if (GameData.HasModifier("Bleeding"))
            for (int i = Rng.Range(1, 4); i > 0; i--)
                _availableUpgrades.Add(new("bandages", BANDAGES_PRICE, "INVENTORY_ITEM", "CONSUMABLE", 0, 1, 0, true));
        // The second shuffle mixes the groups, which so far stand one behind the other.
        Misc.Shuffle(_availableUpgrades);
        _stock.Clear();
        // Needs its own list, because Withhold clears and refills the other one from it.
        _stock.AddRange(_availableUpgrades);
    }

    /// <summary>
    /// Under the modifier the amount of any copied offer is halved and rounded up: 5 becomes 3, and
    /// 1 stays 1, so nothing is sold with an amount of zero unless it had none.
    /// </summary>
    private static UpgradeVO Copy(UpgradeVO offer) => new(offer.id, offer.price, offer.category, offer.upgradeType, offer.value,
        GameData.HasModifier("AmmoScarcity") ? (int)MathF.Ceiling(offer.amount * 0.5f) : offer.amount, offer.rarity, offer.alwaysAvailable);

    /// <summary>Puts rounds for the player's guns first, unless he knows them in another place.</summary>
    private void Restock()
    {
        // Goes through the level's data, not the stock, so that rounds which lost their roll are
        // still sold once the player carries a gun for them.
        foreach (var offer in GameData.LevelData.upgrades.Where(IsRestocked))
        {
            // Prefers the offer already in stock, as _seen can then recognise it and leave it in
            // its place.
            var rounds = _stock.Find(other => other.id == offer.id) ?? Copy(offer);
            if (_seen.Contains(rounds))
                continue;
            // Taken out first so that it isn't listed twice; for a fresh copy there is nothing to
            // take out. As each goes to the top, rounds A and then B end up as B, A.
            _stock.Remove(rounds);
            _stock.Insert(0, rounds);
        }
    }

    private static bool IsRestocked(UpgradeVO offer) => offer.upgradeType == nameof(InventoryLootItemVO.ItemType.AMMO) && Inventory.Instance.FiresAny(offer.id);

    /// <summary>Offers the stock without what lies in a container next to the station, unless the player has seen them before. Ammunition is always sold.</summary>
    private void Withhold()
    {
        var place = PlayerMain.Instance.Transform.Position;
        var beside = Scenes.All<AbstractLootable>().FindAll(lootable => Vector3.Distance(lootable.Transform.Position, place) < BESIDE);
        // Rebuilt from the whole stock at each opening, so an item held back now can appear later,
        // once the container is emptied or out of reach.
        _availableUpgrades.Clear();
        _availableUpgrades.AddRange(_stock.Where(offer => offer.upgradeType == nameof(InventoryLootItemVO.ItemType.AMMO)
            || _seen.Contains(offer) || !beside.Exists(lootable => lootable._items.Exists(item => item.id == offer.id))));
        // Comes after the filter: whatever passed it once will pass from now on.
        _seen.UnionWith(_availableUpgrades);
    }

    protected override void OnOpen()
    {
        // The order matters: Withhold reads the stock that Restock has changed, and the base class
        // builds its rows from the result.
        Restock();
        Withhold();
        _cashCounter.Set(GameData.SaveGameData.cash);
        _transactionErrorMessageLabel.Enabled = false;
        base.OnOpen();
        SfxManager.Instance.Play(_loopAudioSource, "UI/upgrade-station-loop", loop: true, 0.5f, ignoreTimeScale: true);
    }

    public override void Hide()
    {
        base.Hide();
        SfxManager.Instance.Stop(_loopAudioSource);
    }

    /// <summary>
    /// Refresh fills all rows again after a purchase, so offers that have become too dear or no
    /// longer fit turn to refused at once.
    /// </summary>
    protected override void Fill(UpgradesItem row, UpgradeVO? offer) => row.Init(offer, offer == null || Objection(offer) != null);

    private static string Describe(UpgradeVO offer)
    {
        string text = IsItem(offer) ? ItemTexts.Description(ToItem(offer)) : $"{ItemTexts.Offer(offer)}\n{offer.Description}";
        // The reason is recognised by its text, so Objection must return this very locale string
        // for the line with cash and price to appear.
        return Objection(offer) is { } objection ? $"{text}\n{(objection == GameData.Locale.insufficientFunds ? ItemTexts.TooDear(offer.price) : objection.ToUpperInvariant())}" : text;
    }

    protected override void Describe()
    {
        // The base class types the description, which may be the receipt, so the receipt can be
        // cleared only afterwards. It is thus typed once and gone when the focus moves.
        base.Describe();
        _receipt = "";
        _outOfStock.Enabled = _availableUpgrades.Count == 0;
    }

    protected override void Confirm()
    {
        if (Focused is not { } offer)
            return;
        if (!CanBuy())
        {
            SfxManager.Instance.PlayOneShot(_audioSource, "denied-buzz");
            return;
        }
        // Lowered before the event and the counter, which both go by the new sum: 300 less 250
        // leaves 50.
        GameData.SaveGameData.cash -= offer.price;
        EventManager.OnCashUpdate.Dispatch();
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_UpgradesCost, offer.price);
        _cashCounter.CountTo(GameData.SaveGameData.cash);
        // Building this text also hands over the goods, as Deliver is called inside it.
        _receipt = $"{ItemTexts.Offer(offer)}: {Deliver(offer)}{(IsRestocked(offer) ? "\n" + GameData.Locale.moreNextTime : "")}";
        _availableUpgrades.Remove(offer);
        // Rounds for a carried gun stay in stock and return at the next opening; the row is empty
        // until then.
        if (!IsRestocked(offer))
            _stock.Remove(offer);
        SfxManager.Instance.PlayOneShot(_audioSource, "purchase", ignoreMinTimePassed: true);
        Refresh();
        // Refresh has emptied the list if that was the last offer, and then there is no row to
        // flash.
        if (List.Rows.Count > 0)
            ((UpgradesItem)List.Rows[List.Focused]).Feedback();
    }

    /// <returns>A text that tells where the item is now.</returns>
    private static string Deliver(UpgradeVO offer)
    {
        // AddItem may return a text of its own; on null the item is reported as being in the bag.
        if (IsItem(offer))
            return Inventory.Instance.AddItem(null, ToItem(offer)) ?? Inventory.InBag;
        // The type must be the name of a stat, since Enum.Parse throws on anything else.
        PlayerStats.UpdateStat(Enum.Parse<PlayerStats.Stat>(offer.upgradeType), offer.value);
        SaveManager.StoreUpgradedStat(offer.id, offer.upgradeType, offer.value);
        return GameData.Locale.done;
    }

    private static bool IsItem(UpgradeVO offer) => offer.category == nameof(UpgradesItem.UpgradeCategory.INVENTORY_ITEM);

    private static InventoryLootItemVO ToItem(UpgradeVO offer) => new(Enum.Parse<InventoryLootItemVO.ItemType>(offer.upgradeType), offer.id, offer.amount);

    public bool CanBuy()
    {
        if (Focused is not { } offer)
            return false;
        string? objection = Objection(offer);
        // Asking has a side effect: a refusal is also shown on the screen.
        if (objection != null)
            ShowTransactionErrorMessage(objection);
        return objection == null;
    }

    /// <summary>Why an offer can't be bought. A lack of cash is named last.</summary>
    private static string? Objection(UpgradeVO offer)
    {
        if (IsItem(offer))
        {
            var item = ToItem(offer);
            // Weapons and this gadget can be owned only once; other items may be bought again
            // while there is space.
            bool isUnique = item.itemType is InventoryLootItemVO.ItemType.SHOOTING_WEAPON or InventoryLootItemVO.ItemType.MELEE_WEAPON || item.id == "DetectorGadget";
            if (isUnique && Inventory.Instance.ContainsItem(item.id))
                return GameData.Locale.dupeUpgradeBuy;
            if (!Inventory.Instance.SpaceAvailable(item))
                return GameData.Locale.inventoryFull;
        }
        else if (offer.upgradeType == nameof(PlayerStats.Stat.INVENTORY_SLOT) && PlayerStats.ExtraInventorySlots >= Inventory.MAX_EXTRA_SLOTS)
            return GameData.Locale.maxInventorySlotsReached;
        // Cash equal to the price is enough.
        return GameData.SaveGameData.cash < offer.price ? GameData.Locale.insufficientFunds : null;
    }

    private void ShowTransactionErrorMessage(string message)
    {
        _transactionErrorMessageLabel.Text = $"{GameData.Locale.transactionError} -> {message}";
        _transactionErrorMessageLabel.Enabled = true;
        // Without this, the timer of an earlier message would hide the new one too soon: refused
        // at 0 and at 1.5 seconds, the second would vanish after half a second.
        Stop(_hideTransactionErrorMessage);
        _hideTransactionErrorMessage = Run(HideTransactionErrorMessage());
    }

    private IEnumerator<Wait> HideTransactionErrorMessage()
    {
        yield return Wait.RealSeconds(ERROR_MESSAGE_DURATION);
        _transactionErrorMessageLabel.Enabled = false;
    }
}
