namespace Drossen;

/// <summary>The owner of abilities: the player.</summary>
public interface IAbilityUser
{
    AudioSource PrimaryAbilityAudioSource { get; }
    AudioSource SecondaryAbilityAudioSource { get; }
    SceneObject Object { get; }
}
