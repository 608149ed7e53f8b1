namespace Drossen;

/// <summary>Slides to and fro on a rail, and always fires the same way.</summary>
public sealed class IndustrialLaserCannonSliding : IndustrialLaserCannon
{
    internal SceneObject _slidingObject = null!;
    /// <summary>The length of its rail, along its own x axis.</summary>
    internal float _range = 20;
    /// <summary>A unit long, until it is drawn out.</summary>
    internal SceneObject _rail = null!;
    private bool _backward;

    protected override void OnCreate()
    {
        base.OnCreate();
        _rail.Transform.LocalScale = new(_range, 1, 1);
        _rail.Transform.LocalPosition = new(_range / 2, 0, 0);
    }

    protected override void Move(float way)
    {
        float x = _slidingObject.Transform.LocalPosition.X + (_backward ? -way : way);
        if (x >= _range || x <= 0)
            _backward = x > 0;
        _slidingObject.Transform.LocalPosition = _slidingObject.Transform.LocalPosition with { X = Math.Clamp(x, 0, _range) };
    }
}
