/*
 * Shows one ability and changes the saved loadout. Init works out from the save whether the row is
 * censored, for sale or owned, and the texts, hints and colours follow from these flags. Confirm
 * either denies, buys or equips; a purchase is announced by an event whose handler in Abilities
 * takes the money and calls Confirm again to equip. Every change of slots goes through Equip,
 * which saves and then tells all rows.
 */
namespace Drossen;

/// <summary>An ability in the shop: hidden until its level is reached, then for sale, then to be equipped.</summary>
public sealed class AbilitiesItem : LockableItem
{
    private const float BLINK_DURATION = 0.3f, FAINT = 0.4f;
    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 150);

    /// <summary>Marks abilities that the player hasn't looked at yet.</summary>
    internal Label _newLabel = null!;
    private AbilityVO _data = null!;
    private string _encryptedName = "";
    private bool _unlocked, _censored;
    private int _price;

    public string ItemName => _censored ? _encryptedName : _data.Name;
    public string Description => _censored ? GameData.Locale.abilityNotRevealed.Replace("[LEVEL]", RevealingLevel) : IsTooDear ? $"{_data.Description}\n{ItemTexts.TooDear(_price)}" : _data.Description;
    public KeysHint.HintedAction[] Hints => _censored ? [KeysHint.HintedAction.BACK]
        : !_unlocked ? [KeysHint.HintedAction.UPGRADES_BUY, KeysHint.HintedAction.BACK]
        : IsEquipped ? [KeysHint.HintedAction.UNEQUIP, KeysHint.HintedAction.BACK]
        : [KeysHint.HintedAction.EQUIP_PRIMARY, KeysHint.HintedAction.EQUIP_SECONDARY, KeysHint.HintedAction.BACK];

    /// <summary>
    /// Compares with the cash of the moment, so the answer can change after each purchase without a
    /// new Init. Censored and owned abilities never count as too dear.
    /// </summary>
    public bool IsTooDear => !_censored && !_unlocked && Saved.cash < _price;
    private bool IsEquipped => Saved.primaryAbility == _data.id || Saved.secondaryAbility == _data.id;
    protected override Color RestColor => _unlocked ? OWNED_COLOR : _censored || IsTooDear ? UNFOCUSED_COLOR : FREE_COLOR;
    protected override Color ValueColor => IsTooDear ? DENIED_COLOR : base.ValueColor;
    /// <summary>
    /// The level is stored as an index into the list of levels; the id found there leads to the
    /// translated name, or to an empty text if there is none.
    /// </summary>
    private string RevealingLevel => GameData.Locale.levels.Find(level => level.id == GameData.LevelsListData.levelsList[_data.revealAtLevel])?.name ?? "";

    private static SaveGameDataVO Saved => GameData.SaveGameData;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Each row listens, because equipping one ability can push another out of its slot.
        EventManager.OnLoadoutChange.Add(ShowState);
    }

    public void Init(AbilityVO data)
    {
        _data = data;
        _unlocked = GameData.IsAbilityUnlocked(data.id);
        _censored = Saved.level < data.revealAtLevel && !Saved.ironMan;
        _encryptedName = Misc.Encrypt(data.Name);
        // Iron man pays half. A half is rounded to the even number, so 25 becomes 12 and 35
        // becomes 18.
        _price = Saved.ironMan ? (int)MathF.Round(data.price * 0.5f) : data.price;
        ShowState();
        _newLabel.Enabled = GameData.NewAvailableAbilities?.Contains(data.id) == true;
        if (_newLabel.Enabled)
            Run(Blink());
    }

    /// <summary>Shows its price or the slot that it is equipped in, "(1)" or "(2)".</summary>
    private void ShowState()
    {
        _valueLabel.Text = _unlocked ? "" : $"¢{_price}";
        Show(ItemName + (Saved.primaryAbility == _data.id ? " (1)" : "") + (Saved.secondaryAbility == _data.id ? " (2)" : ""), !_unlocked, _censored);
    }

    /// <summary>Also removes the mark for new abilities.</summary>
    public override void Focus()
    {
        // Ends the blinking, which has no end of its own, and comes before the base call so that
        // it can't stop anything started there.
        StopAll();
        _newLabel.Enabled = false;
        base.Focus();
    }

    public override void Confirm() => Confirm(confirmPrimary: true);

    /// <summary>Buys or equips it. A single equipped ability is always in the first slot.</summary>
    public void Confirm(bool confirmPrimary)
    {
        // With A and B equipped, confirming C as primary gives C and B, and as secondary A and C.
        // Confirming B as primary moves it to the first slot, drops A and leaves the second empty.
        if (_censored || IsTooDear)
        {
            EventManager.OnAbilitiesDenied.Dispatch();
            Flash(DENIED_COLOR);
        }
        else if (!_unlocked)
        {
            Saved.unlockedAbilities.Add(_data.id);
            // Has to be set before the event: its handler calls Confirm again, which would
            // otherwise take this branch once more and buy twice.
            _unlocked = true;
            EventManager.OnAbilitiesPurchase.Dispatch(_price);
        }
        else if (Saved.primaryAbility == _data.id || !confirmPrimary && Saved.secondaryAbility == _data.id)
            return;
        else if (confirmPrimary || Saved.primaryAbility == "")
            Equip(_data.id, Saved.secondaryAbility == _data.id ? "" : Saved.secondaryAbility);
        else
            Equip(Saved.primaryAbility, _data.id);
    }

    public void Unequip()
    {
        // Empties only the slot that holds the ability; the other one stays where it is.
        if (Saved.primaryAbility == _data.id)
            Equip("", Saved.secondaryAbility);
        else if (Saved.secondaryAbility == _data.id)
            Equip(Saved.primaryAbility, "");
    }

    private void Equip(string primary, string secondary)
    {
        (Saved.primaryAbility, Saved.secondaryAbility) = (primary, secondary);
        // Saved before the event, so listeners find the new slots both in memory and on disk.
        SaveManager.SaveGame();
        EventManager.OnLoadoutChange.Dispatch();
        Flash(FEEDBACK_COLOR);
    }

    /// <summary>Also sets the price to 0.</summary>
    public override void DebugUnlock()
    {
        (_unlocked, _censored, _price) = (true, false, 0);
        // Only the row has changed; the next Init reads its state from the game data again.
        ShowState();
    }

    private IEnumerator<Wait> Blink()
    {
        var color = _newLabel.Color;
        // Fades from 1 to 0.4 and back, 0.3 seconds each way. In real time, so it doesn't depend
        // on the speed of the game.
        for (bool more = false; ; more = !more)
            yield return Wait.For(Change.Over(BLINK_DURATION, t => _newLabel.Color = color with { A = 1 - (1 - FAINT) * (more ? 1 - t : t) }, inRealTime: true));
    }
}
