using Jitter2.Dynamics.Constraints;

namespace Engine;

/// Holds its body to another as they stood to each other when it was set; a chain of them bends like a worm.
public sealed class Weld : Component
{
    private WeldJoint? _joint;

    public Body? To
    {
        get;
        set
        {
            Part();
            field = value;
            Join();
        }
    }

    private void Join()
    {
        if (To == null || Object.Get<Body>() is not { } own)
            return;
        To.Rig.Place();
        own.Rig.Place();
        _joint = new(Simulation.World, To.Rig.Rigid, own.Rig.Rigid, Transform.Position);
        if (!IsActive)
            _joint.Disable();
    }

    private void Part()
    {
        if (_joint is { BallSocket.IsValid: true })     // it ends with either body
            _joint.Remove();
        _joint = null;
    }

    protected override void OnEnable() => _joint?.Enable();

    protected override void OnDisable() => _joint?.Disable();

    protected override void OnDestroy() => Part();
}
