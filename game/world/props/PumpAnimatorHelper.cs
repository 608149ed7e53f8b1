/*
 * Plays a sound for each half of the pump's stroke, and passes the inward one on to listeners such
 * as GiantSilo.
 */
namespace Drossen;

/// <summary>Hears from its clip when a pump goes down and up.</summary>
public sealed class PumpAnimatorHelper : Component
{
    internal AudioSource _audioSource = null!;
    internal bool _playSfx = true;
    public readonly GameEvent OnPumpIn = new();

    internal void PumpIn()
    {
        Play("Environment/pump-in");
        // Dispatched whatever _playSfx says, so a mute pump still drives its listeners.
        OnPumpIn.Dispatch();
    }

    internal void PumpOut() => Play("Environment/pump-out");

    private void Play(string clip)
    {
        if (_playSfx)
            SfxManager.Instance.PlayOneShot(_audioSource, clip, ignoreMinTimePassed: true, pitch: Rng.Range(0.9f, 1.1f));
    }
}
