/*
 * Plays the pooled burst at a given place, facing along Z, together with its sound.
 */
namespace Drossen;

/// <summary>The cloud of a spore.</summary>
public sealed class SporeGasExplosion : PooledBurst
{
    internal AudioSource _audioSource = null!;

    public void Init(Vector3 place)
    {
        Play(place, Vector3.UnitZ);
        SfxManager.Instance.PlayOneShot(_audioSource, "Enemies/spore-explode", 4);
    }
}
