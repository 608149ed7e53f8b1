/*
 * While the player is inside its trigger, requests one shake after another at this object, each as
 * long as the wait for the next.
 */
namespace Drossen;

/// <summary>Shakes the camera while the player is near.</summary>
public sealed class Shaker : Component
{
    internal float _shakeDuration = 0.5f, _shakeIntensity;
    private Routine? _shake;

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Layer != Layers.Number("Player"))
            return;
        // A second enter before an exit would otherwise overwrite _shake and leave a loop that
        // OnTriggerExit can't stop.
        Stop(_shake);
        _shake = Run(Shake());
    }

    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Layer == Layers.Number("Player"))
            Stop(_shake);
    }

    private IEnumerator<Wait> Shake()
    {
        while (true)
        {
            EventManager.On3DShakeRequest.Dispatch(Object, _shakeIntensity, _shakeDuration);
            yield return Wait.Seconds(_shakeDuration);
        }
    }
}
