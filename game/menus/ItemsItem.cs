namespace Drossen;

public sealed class ItemsItem : LockableItem
{
    private ItemVO _data = null!;
    private string _encryptedName = "";

    public bool IsFound { get; private set; }
    public string itemName => IsFound ? _data.name : _encryptedName;
    protected override Color RestColor => IsFound ? FREE_COLOR : UNFOCUSED_COLOR;
    public string itemDescription => IsFound ? _data.Story : GameData.locale.contentEncrypted;

    public void Init(ItemVO data, int number)
    {
        _data = data;
        _encryptedName = Misc.Encrypt(data.name);
        IsFound = GameData.IsItemUnlocked(data.id);
        _valueLabel.Text = number.ToString();
        Show(itemName, locked: !IsFound, censored: !IsFound);
    }

    public override void DebugUnlock()
    {
        IsFound = true;
        Show(itemName, locked: false, censored: false);
    }
}
