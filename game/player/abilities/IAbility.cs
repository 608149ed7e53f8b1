namespace Drossen;

public interface IAbility
{
    bool Ready { get; }
    bool Executing { get; }
    /// <summary>From 1 down to 0 while the effect lasts, and up again until it is ready.</summary>
    float Charge { get; }
    void Execute();
}
