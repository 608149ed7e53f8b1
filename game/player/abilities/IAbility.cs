namespace Drossen;

public interface IAbility
{
    bool ready { get; }
    float effectDuration { get; }
    float cooldownTime { get; }
    void Execute();
    void MakeReady();
}

/// The owner of abilities: the player.
public interface IAbilityUser
{
    AudioSource primaryAbilityAudioSource { get; }
    AudioSource secondaryAbilityAudioSource { get; }
    SceneObject Object { get; }
}
