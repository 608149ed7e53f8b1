namespace Drossen;

/// <summary>A key or knob of a machine in a view: it goes in at a push, and comes out again.</summary>
public sealed class Plunger : Component
{
    private const float RETURN_SPEED = 5;

    internal Vector3 _travel = new(0, 0, -0.2f);
    private Vector3 _rest;
    private float _depth;

    protected override void OnStart() => _rest = Transform.LocalPosition;

    public void Push() => _depth = 1;

    protected override void OnFrame()
    {
        if (_depth == 0)
            return;
        Transform.LocalPosition = _rest + Vector3.Transform(_travel, Transform.LocalRotation) * _depth;
        _depth = MathF.Max(0, _depth - RETURN_SPEED * Time.RealDelta);
    }
}
