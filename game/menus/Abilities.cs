namespace Drossen;

/// Where the saved cash becomes abilities, and one of them is taken along.
public sealed class Abilities : MenuView
{
    public const float HEIGHT = 22;
    private const float CASH_INCREMENT_DURATION = 1, CHEAT_SECONDS = 2.5f;

    internal Label _cash = null!, _description = null!;
    internal ScrollArea _scrollableList = null!;
    internal Element _scrolltrack = null!, _ruler = null!;
    internal AudioSource _audioSource = null!;
    /// To the menu that it was opened from.
    internal Action _leave = null!;
    private ScrollingList _list = null!;
    private CountingLabel _cashCounter = null!;
    private Typewriter _typewriter = null!;
    private float _cheatCodesUnlockAbilitiesCounter;

    private AbilitiesItem Focused => (AbilitiesItem)_list.Rows[_list.Focused];

    protected override void OnCreate()
    {
        base.OnCreate();
        _list = new(this, _scrollableList, _scrolltrack, _ruler, HEIGHT) { OnFocused = Describe };
        _cashCounter = new(this, _cash, CASH_INCREMENT_DURATION) { Prefix = "¢" };
        _typewriter = new(this, _description, _audioSource);
        EventManager.OnAbilitiesPurchase.Add(OnAbilitiesPurchase);
    }

    /// On the row that it was left by.
    public override void Show()
    {
        Object.Active = true;
        _cashCounter.Set(GameData.saveGameData.cash);
        _list.Fill([.. GameData.abilitiesData.abilities.Select(AddRow)], _list.Focused);
        Describe();
        GameData.newAvailableAbilities?.Clear();
        _cheatCodesUnlockAbilitiesCounter = 0;
    }

    private MenuItem AddRow(AbilityVO ability, int index)
    {
        var row = Templates.Create<AbilitiesItem>("UI/AbilitiesItem", _scrollableList.Object)!;
        row.Get<Element>()!.Position = new(0, -index * HEIGHT);
        row.Init(ability);
        return row;
    }

    private void Describe() => _typewriter.Type($"{Focused.itemName}\n{Focused.description}");

    protected override void OnFrame()
    {
        if (!_list.Navigate())
            return;
        if (_list.Point(_canvas) && Input.Pressed("MouseConfirm") || Input.Pressed("Confirm"))
            Focused.Confirm();
        if (Input.Pressed("Unequip"))
            Focused.Unequip();
        if (GameData.CHEAT_CODES)
            ReadCheat();
        if (Input.Pressed("Back"))
            Back();
    }

    /// What was just bought is taken along at once.
    private void OnAbilitiesPurchase(int purchaseCost)
    {
        GameData.saveGameData.cash -= purchaseCost;
        _cashCounter.CountTo(GameData.saveGameData.cash);
        Focused.Confirm();
        SaveManager.SaveGame();
    }

    private void ReadCheat()
    {
        float before = _cheatCodesUnlockAbilitiesCounter;
        _cheatCodesUnlockAbilitiesCounter = Input.Held("Use") ? before + Time.RealDelta : 0;
        if (before < CHEAT_SECONDS && _cheatCodesUnlockAbilitiesCounter >= CHEAT_SECONDS)
            foreach (var row in _list.Rows)
                ((AbilitiesItem)row).DebugUnlock();
    }

    public override void Back()
    {
        base.Back();
        foreach (var row in _list.Rows)
            row.Object.Destroy();
        _leave();
    }
}
