/*
 * Turns a lever to a fixed angle within one second when its switch dispatches a state change. A
 * switch that is only marked by SetAsUsed sends no such event, so its lever stays put.
 */
namespace Drossen;

/// <summary>Swings down when its switch is used.</summary>
public sealed class AnimatedLever : Component
{
    private static readonly Vector3 LEVER_ON_EULER = new(-45, 0, 0);

    internal BaseSwitch _baseSwitchListened = null!;
    internal SceneObject _lever = null!;

    protected override void OnCreate() => _baseSwitchListened.OnSwitchStateChange.Add(() => Run(RotateLever()));

    private IEnumerator<Wait> RotateLever()
    {
        var start = _lever.Transform.LocalRotation;
        return Change.Over(1, t => _lever.Transform.LocalRotation = Easing.QuaternionEaseInOutExpo(start, Angle.Rotation(LEVER_ON_EULER), t));
    }
}
