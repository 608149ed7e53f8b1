/*
 * Moves its object up and down on a sine around the place it had when TurnOn was called.
 */
namespace Drossen;

/// <summary>Goes up and down once its generator runs.</summary>
public sealed class GeneratorCylinder : Component
{
    internal float _stroke = 1, _speed = 6;
    private bool _on;
    private Vector3 _startPos;
    private float _angle;

    public void TurnOn()
    {
        _startPos = Transform.LocalPosition;
        _on = true;
    }

    protected override void OnFrame()
    {
        if (!_on)
            return;
        // The angle is in radians, so a speed of 6 makes a full stroke in about 1.05 seconds.
        Transform.LocalPosition = _startPos + new Vector3(0, MathF.Sin(_angle) * _stroke, 0);
        _angle += _speed * Time.Delta;
    }
}
