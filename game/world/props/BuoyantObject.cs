namespace Drossen;

/// <summary>Drifts in a ring round its place, and up and down.</summary>
public sealed class BuoyantObject : Component
{
    internal float _speed = 0.4f, _radiusX = 3, _radiusY = 0.2f, _radiusZ = 2;
    internal SceneObject _go = null!;
    private float _angle = 1;

    protected override void OnFrame()
    {
        _angle += _speed * Time.Delta;
        var (sin, cos) = MathF.SinCos(_angle);
        _go.Transform.LocalPosition = new(_radiusX * cos, _radiusY * sin, _radiusZ * sin);
    }
}
