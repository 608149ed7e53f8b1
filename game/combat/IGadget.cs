namespace Drossen;

/// A carried gadget.
public interface IGadget
{
    /// Its class name, and the key of its record.
    string id { get; }
    int amount { get; }
    void Init(IShooter owner, int amount);
    void Use();
    void CheckForAmountUpdate();
}
