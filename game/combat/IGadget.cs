namespace Drossen;

/// A carried gadget.
public interface IGadget
{
    /// Its class name, and the key of its record.
    string Id { get; }
    int Amount { get; }
    void Init(IShooter owner, int amount);
    void Use();
    void CheckForAmountUpdate();
}
