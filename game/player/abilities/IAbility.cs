namespace Drossen;

public interface IAbility
{
    bool ready { get; }
    bool executing { get; }
    /// From 1 down to 0 while the effect lasts, and up again until it is ready.
    float charge { get; }
    void Execute();
}
