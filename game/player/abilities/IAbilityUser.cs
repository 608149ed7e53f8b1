namespace Drossen;

/// The owner of abilities: the player.
public interface IAbilityUser
{
    AudioSource PrimaryAbilityAudioSource { get; }
    AudioSource SecondaryAbilityAudioSource { get; }
    SceneObject Object { get; }
}
