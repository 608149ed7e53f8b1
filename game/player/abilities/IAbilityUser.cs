namespace Drossen;

/// The owner of abilities: the player.
public interface IAbilityUser
{
    AudioSource primaryAbilityAudioSource { get; }
    AudioSource secondaryAbilityAudioSource { get; }
    SceneObject Object { get; }
}
