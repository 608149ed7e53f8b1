/*
 * Runs the ability shop on top of the list view. The focused row decides whether a key press buys,
 * equips or is denied, and reports back through events; this view answers them by taking the
 * money, counting the label down and flashing it. The price is subtracted here and not in the row,
 * so a purchase needs this handler to be complete.
 */
namespace Drossen;

/// <summary>The shop for abilities, where the player also equips one or two of them.</summary>
public sealed class Abilities : ListView<AbilitiesItem>
{
    private const float CASH_INCREMENT_DURATION = 1, DENIED_DURATION = 0.3f;

    internal Label _cash = null!;
    private Color _cashColor;
    private CountingLabel _cashCounter = null!;
    private Typewriter _typewriter = null!;

    protected override string RowTemplate => "UI/AbilitiesItem";
    protected override int Count => GameData.AbilitiesData.abilities.Count;

    protected override void OnCreate()
    {
        base.OnCreate();
        _cashCounter = new(this, _cash, CASH_INCREMENT_DURATION) { Prefix = "¢" };
        _typewriter = new(this, _description, _audioSource);
        _cashColor = _cash.Color;
        EventManager.OnAbilitiesPurchase.Add(OnAbilitiesPurchase);
        EventManager.OnAbilitiesDenied.Add(OnAbilitiesDenied);
        // A changed slot changes which keys the focused row offers, so the hints are sent again.
        EventManager.OnLoadoutChange.Add(() => Run(Hint()));
    }

    public override void Show()
    {
        base.Show();
        _cashCounter.Set(GameData.SaveGameData.cash);
        // Rows read this list in Init to mark new abilities, so one that is filled after this gets
        // no mark.
        GameData.NewAvailableAbilities?.Clear();
    }

    protected override void Fill(AbilitiesItem row, int index) => row.Init(GameData.AbilitiesData.abilities[index]);

    protected override void Describe()
    {
        _typewriter.Type($"{Focused.ItemName}\n{Focused.Description}");
        Run(Hint());
    }

    /// <summary>Waits a frame, so that the line of keys knows the view before it gets its hints.</summary>
    private IEnumerator<Wait> Hint()
    {
        yield return Wait.EndOfFrame;
        EventManager.OnHintsRequest.Dispatch(Focused.Hints);
    }

    protected override void ReadKeys(bool isClicked)
    {
        if (isClicked || IsConfirmed)
            Focused.Confirm();
        if (Input.Pressed("ExecuteSecondaryAbility"))
            Focused.Confirm(confirmPrimary: false);
        if (Input.Pressed("Unequip"))
            Focused.Unequip();
    }

    /// <summary>Equips an ability at once when it is bought, in the second slot if that is free.</summary>
    private void OnAbilitiesPurchase(int purchaseCost)
    {
        GameData.SaveGameData.cash -= purchaseCost;
        _cashCounter.CountTo(GameData.SaveGameData.cash);
        // The row is already unlocked here, so this second Confirm equips it. With A and nothing
        // equipped, buying C gives A and C; with A and B it gives C and B; with both slots empty,
        // C goes into the first.
        Focused.Confirm(confirmPrimary: GameData.SaveGameData.secondaryAbility != "");
        SaveManager.SaveGame();
    }

    private void OnAbilitiesDenied()
    {
        // A denial for a censored ability leaves the cash alone, since the price isn't the reason.
        if (IsActive && Focused.IsTooDear)
            Run(FlashCash());
    }

    private IEnumerator<Wait> FlashCash()
    {
        _cash.Color = AbilitiesItem.DENIED_COLOR;
        yield return Wait.RealSeconds(DENIED_DURATION);
        // Goes back to the colour stored in OnCreate, so a flash that starts during another can't
        // keep the denied colour.
        _cash.Color = _cashColor;
    }
}
