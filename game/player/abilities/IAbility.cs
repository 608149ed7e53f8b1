namespace Drossen;

public interface IAbility
{
    bool ready { get; }
    float effectDuration { get; }
    float cooldownTime { get; }
    void Execute();
    void MakeReady();
}
