/*
 * A row of the archive that shows an item's name and story once it is found, and until then an
 * encrypted name under a censor bar.
 */
namespace Drossen;

public sealed class ItemsItem : LockableItem
{
    private ItemVO _data = null!;
    private string _encryptedName = "";

    public bool IsFound { get; private set; }
    public string ItemName => IsFound ? _data.Name : _encryptedName;
    protected override Color RestColor => IsFound ? FREE_COLOR : UNFOCUSED_COLOR;
    public string ItemDescription => IsFound ? _data.Story : GameData.Locale.contentEncrypted;

    public void Init(ItemVO data, int number)
    {
        _data = data;
        _encryptedName = Misc.Encrypt(data.Name);
        IsFound = GameData.IsItemUnlocked(data.id);
        _valueLabel.Text = number.ToString();
        // IsFound has to be set by now, as ItemName chooses by it.
        Show(ItemName, locked: !IsFound, censored: !IsFound);
    }

    public override void DebugUnlock()
    {
        // Changes this row only; nothing is written to the save.
        IsFound = true;
        Show(ItemName, locked: false, censored: false);
    }
}
