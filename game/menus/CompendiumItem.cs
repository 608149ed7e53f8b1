/*
 * Shows one enemy with what the player has learned of it. Init derives two separate steps from the
 * saved progress: one kill reveals the name, while the description and the model wait for the
 * unlock.
 */
namespace Drossen;

/// <summary>Its name is known from the first kill on, the rest of it after many.</summary>
public sealed class CompendiumItem : LockableItem
{
    private CompendiumItemVO _data = null!;

    public string EnemyName { get; private set; } = "";
    public bool IsKnown { get; private set; }
    protected override Color RestColor => IsKnown ? FREE_COLOR : UNFOCUSED_COLOR;
    public string Description => IsKnown ? _data.Description : GameData.Locale.contentEncrypted;

    public void Init(CompendiumItemVO data)
    {
        _data = data;
        // An enemy without an entry in the progress counts as never killed.
        int killed = GameData.CompendiumProgressData.items.Find(item => item.id == data.id)?.killed ?? 0;
        IsKnown = GameData.IsCompendiumEnemyUnlocked(data.id);
        EnemyName = killed > 0 ? data.Name.ToUpperInvariant() : Misc.Encrypt(data.Name);
        // Capped at the target: 70 kills with a target of 50 show as 50/50.
        _valueLabel.Text = $"{Math.Min(killed, data.unlockTarget)}/{data.unlockTarget}";
        ShowState();
    }

    public override void DebugUnlock()
    {
        (IsKnown, EnemyName) = (true, _data.Name.ToUpperInvariant());
        ShowState();
    }

    private void ShowState() => Show(EnemyName, locked: !IsKnown, censored: false);
}
