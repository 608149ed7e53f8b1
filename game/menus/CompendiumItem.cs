namespace Drossen;

/// Its name is known from the first kill on, the rest of it after many.
public sealed class CompendiumItem : LockableItem
{
    private static readonly Color UNFOCUSED_LOCKED_COLOR = Color.Bytes(255, 255, 255, 32);

    private CompendiumItemVO _data = null!;

    public string enemyName { get; private set; } = "";
    public bool IsKnown { get; private set; }
    public string description => IsKnown ? _data.description : GameData.locale.contentEncrypted;

    public void Init(CompendiumItemVO data)
    {
        _data = data;
        int killed = GameData.compendiumProgressData.items.Find(item => item.id == data.id)?.killed ?? 0;
        IsKnown = killed >= data.unlockTarget;
        enemyName = killed > 0 ? data.name.ToUpperInvariant() : Misc.Encrypt(data.name);
        _valueLabel.Text = $"{Math.Min(killed, data.unlockTarget)}/{data.unlockTarget}";
        ShowState();
    }

    public override void DebugUnlock()
    {
        (IsKnown, enemyName) = (true, _data.name.ToUpperInvariant());
        ShowState();
    }

    private void ShowState()
    {
        Show(enemyName, locked: !IsKnown, censored: false);
        if (!_focused)
            Unfocus();
    }

    /// What is known stands out.
    public override void Unfocus()
    {
        base.Unfocus();
        if (!IsKnown)
            _text.Color = UNFOCUSED_LOCKED_COLOR;
    }
}
