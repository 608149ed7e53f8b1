/*
 * Swings the cable about its vertical axis, up to 5 degrees either way from the angles it had on
 * creation.
 */
namespace Drossen;

/// <summary>What hangs from it turns a little to and fro.</summary>
public sealed class OverheadCrane : Component
{
    private const float SPEED = 1, RADIUS = 5;

    internal SceneObject _cable = null!;
    private Vector3 _cableStartRotation;
    private float _angle;

    protected override void OnCreate() => _cableStartRotation = _cable.Transform.LocalAngles;

    protected override void OnFrame()
    {
        // In radians: at speed 1 a full swing takes about 6.3 seconds.
        _angle += SPEED * Time.Delta;
        _cable.Transform.LocalAngles = _cableStartRotation + new Vector3(0, RADIUS * MathF.Sin(_angle), 0);
    }
}
