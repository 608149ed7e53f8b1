/*
 * Shows the lit and the dark antenna in turn, a second each, from its creation on.
 */
namespace Drossen;

/// <summary>Its antenna blinks.</summary>
public sealed class SciFiSphere : Component
{
    private const float BLINK_INTERVAL = 1;

    internal SceneObject _emissiveAntennaOn = null!, _emissiveAntennaOff = null!;

    protected override void OnCreate() => Run(Blink());

    private IEnumerator<Wait> Blink()
    {
        // Both are set in the same step, so one is on whenever the other is off.
        for (bool on = true; ; on = !on)
        {
            (_emissiveAntennaOn.Active, _emissiveAntennaOff.Active) = (on, !on);
            yield return Wait.Seconds(BLINK_INTERVAL);
        }
    }
}
