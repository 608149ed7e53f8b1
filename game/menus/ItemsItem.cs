namespace Drossen;

public sealed class ItemsItem : LockableItem
{
    /// What follows was found in daily challenges.
    private const int LAST_OF_THE_STORY = 98;

    private ItemVO _data = null!;
    private string _encryptedName = "";

    public bool IsFound { get; private set; }
    public string itemName => IsFound ? _data.name : _encryptedName;
    public string itemDescription => IsFound ? _data.Story : GameData.locale.contentEncrypted;

    public void Init(ItemVO data, int number)
    {
        _data = data;
        _encryptedName = Misc.Encrypt(data.name);
        IsFound = GameData.IsItemUnlocked(data.id);
        _valueLabel.Text = number > LAST_OF_THE_STORY ? $"{GameData.locale.dailyChallengeTitle} {number}" : number.ToString();
        Show(itemName, locked: !IsFound, censored: !IsFound);
    }
}
