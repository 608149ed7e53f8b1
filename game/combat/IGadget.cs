namespace Drossen;

/// <summary>A carried gadget.</summary>
public interface IGadget
{
    /// <summary>Its class name, and the key of its record.</summary>
    string Id { get; }
    int Amount { get; }
    void Init(IShooter owner, int amount);
    void Use();
    void CheckForAmountUpdate();
}
