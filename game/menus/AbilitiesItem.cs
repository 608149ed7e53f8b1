namespace Drossen;

/// An ability in the shop: censored until its level is reached, then for sale, then to be taken along.
public sealed class AbilitiesItem : LockableItem
{
    private const float BLINK_DURATION = 0.3f;
    private static readonly Color FEEDBACK_COLOR = Color.Bytes(255, 255, 255, 150);

    private AbilityVO _data = null!;
    private string _encryptedName = "";
    private bool _unlocked, _censored;
    private int _price;

    public string itemName => _censored ? _encryptedName : _data.name;
    public string description => _censored ? GameData.locale.contentEncrypted : _data.description;

    private static SaveGameDataVO Saved => GameData.saveGameData;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnLoadoutChange.Add(ShowState);
    }

    public void Init(AbilityVO data)
    {
        _data = data;
        _unlocked = GameData.IsAbilityUnlocked(data.id);
        _censored = Saved.level < data.revealAtLevel && !Saved.ironMan;
        _encryptedName = Misc.Encrypt(data.name);
        _price = Saved.ironMan ? (int)MathF.Round(data.price * 0.5f) : data.price;
        ShowState();
        if (GameData.newAvailableAbilities?.Contains(data.id) == true)
            Run(Blink());
    }

    /// "(1)" and "(2)" stand for the places that it may be taken along in.
    private void ShowState()
    {
        _valueLabel.Text = _unlocked ? "" : $"¢{_price}";
        Show(itemName + (Saved.primaryAbility == _data.id ? "(1)" : "") + (Saved.secondaryAbility == _data.id ? "(2)" : ""), !_unlocked, _censored);
    }

    /// It is seen now: nothing calls for attention any more.
    public override void Focus()
    {
        StopAll();
        base.Focus();
    }

    /// Buys it, or takes it along in the first place.
    public override void Confirm()
    {
        if (_censored || !_unlocked && Saved.cash < _price)
            EventManager.OnAbilitiesDenied.Dispatch();
        else if (!_unlocked)
        {
            Saved.unlockedAbilities.Add(_data.id);
            _unlocked = true;
            EventManager.OnAbilitiesPurchase.Dispatch(_price);
        }
        else if (Saved.primaryAbility != _data.id)
            Equip(_data.id, Saved.secondaryAbility == _data.id ? "" : Saved.secondaryAbility);
    }

    public void Unequip()
    {
        if (Saved.primaryAbility == _data.id)
            Equip("", Saved.secondaryAbility);
        else if (Saved.secondaryAbility == _data.id)
            Equip(Saved.primaryAbility, "");
    }

    private void Equip(string primary, string secondary)
    {
        (Saved.primaryAbility, Saved.secondaryAbility) = (primary, secondary);
        SaveManager.SaveGame();
        EventManager.OnLoadoutChange.Dispatch();
        StopAll();
        Run(Flash(FEEDBACK_COLOR));
    }

    /// Only here, and for nothing: a development aid.
    public void DebugUnlock()
    {
        (_unlocked, _censored, _price) = (true, false, 0);
        ShowState();
    }

    private IEnumerator<Wait> Blink()
    {
        for (bool more = true; ; more = !more)
            for (var fade = FadeTo(more ? FOCUSED_COLOR : UNFOCUSED_COLOR, BLINK_DURATION); fade.MoveNext();)
                yield return fade.Current;
    }
}
