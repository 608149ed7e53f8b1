namespace Drossen;

/// Where the saved cash becomes abilities, and one of them is taken along.
public sealed class Abilities : ListView<AbilitiesItem>
{
    private const float CASH_INCREMENT_DURATION = 1, CHEAT_SECONDS = 2.5f;

    internal Label _cash = null!;
    private CountingLabel _cashCounter = null!;
    private Typewriter _typewriter = null!;
    private float _cheatCodesUnlockAbilitiesCounter;

    protected override string RowTemplate => "UI/AbilitiesItem";
    protected override int Count => GameData.abilitiesData.abilities.Count;

    protected override void OnCreate()
    {
        base.OnCreate();
        _cashCounter = new(this, _cash, CASH_INCREMENT_DURATION) { Prefix = "¢" };
        _typewriter = new(this, _description, _audioSource);
        EventManager.OnAbilitiesPurchase.Add(OnAbilitiesPurchase);
    }

    public override void Show()
    {
        base.Show();
        _cashCounter.Set(GameData.saveGameData.cash);
        GameData.newAvailableAbilities?.Clear();
        _cheatCodesUnlockAbilitiesCounter = 0;
    }

    protected override void Fill(AbilitiesItem row, int index) => row.Init(GameData.abilitiesData.abilities[index]);

    protected override void Describe() => _typewriter.Type($"{Focused.itemName}\n{Focused.description}");

    protected override void ReadKeys(bool isClicked)
    {
        if (isClicked || Input.Pressed("Confirm"))
            Focused.Confirm();
        if (Input.Pressed("Unequip"))
            Focused.Unequip();
        if (GameData.CHEAT_CODES)
            ReadCheat();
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
            foreach (var row in List.Rows)
                ((AbilitiesItem)row).DebugUnlock();
    }
}
