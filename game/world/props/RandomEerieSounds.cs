/*
 * Once the level starts, plays the listed sounds one by one in shuffled order, without end.
 */
namespace Drossen;

/// <summary>Something far away, now and then.</summary>
public sealed class RandomEerieSounds : Component
{
    private const float MAX_DELAY = 90;

    internal AudioSource _audioSource = null!;
    internal List<string> _sounds = [];

    protected override void OnCreate() => EventManager.OnLevelStart.Add(OnLevelStart);

    private void OnLevelStart() => Run(Execute());

    private IEnumerator<Wait> Execute()
    {
        while (true)
        {
            Misc.Shuffle(_sounds);
            foreach (string sound in _sounds)
            {
                if (SfxPool.GetFromPool("Environment/Eerie/" + sound) is not { } clip)
                    continue;
                // Waits before the clip, for its length and up to 90 seconds more: 10 to 100 for
                // one of 10 seconds.
                yield return Wait.Seconds(Rng.Range(clip.Length, clip.Length + MAX_DELAY));
                _audioSource.PlayOneShot(clip, 1);
            }
            // With an empty list or no clip found, this is the only yield; without it the loop
            // would hang the game.
            yield return Wait.Frame;
        }
    }
}
