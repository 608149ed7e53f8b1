namespace Drossen;

/// Its name is known from the first kill on, the rest of it after many.
public sealed class CompendiumItem : LockableItem
{
    private CompendiumItemVO _data = null!;

    public string enemyName { get; private set; } = "";
    public bool IsKnown { get; private set; }
    protected override Color RestColor => IsKnown ? FREE_COLOR : UNFOCUSED_COLOR;
    public string description => IsKnown ? _data.description : GameData.locale.contentEncrypted;

    public void Init(CompendiumItemVO data)
    {
        _data = data;
        int killed = GameData.compendiumProgressData.items.Find(item => item.id == data.id)?.killed ?? 0;
        IsKnown = GameData.IsCompendiumEnemyUnlocked(data.id);
        enemyName = killed > 0 ? data.name.ToUpperInvariant() : Misc.Encrypt(data.name);
        _valueLabel.Text = $"{Math.Min(killed, data.unlockTarget)}/{data.unlockTarget}";
        ShowState();
    }

    public override void DebugUnlock()
    {
        (IsKnown, enemyName) = (true, _data.name.ToUpperInvariant());
        ShowState();
    }

    private void ShowState() => Show(enemyName, locked: !IsKnown, censored: false);
}
