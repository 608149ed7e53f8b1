using Jitter2.Dynamics.Constraints;

namespace Engine;

/// <summary>Holds its body to another as they stood to each other when it was set; a chain of them bends like a worm.</summary>
public sealed class Weld : Component
{
    private Joint? _joint;

    /// <summary>Degrees from there; 0 is stiff.</summary>
    public float Bend { get; set; }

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
        _joint = Bend == 0
            ? new WeldJoint(Simulation.World, To.Rig.Rigid, own.Rig.Rigid, Transform.Position)
            : new SocketJoint(Simulation.World, To.Rig.Rigid, own.Rig.Rigid, Transform.Position, Transform.Up, Bend);
        if (!IsActive)
            _joint.Disable();
    }

    private void Part()
    {
        if (_joint != null && _joint.Constraints[0].IsValid)     // it ends with either body
            _joint.Remove();
        _joint = null;
    }

    protected override void OnEnable() => _joint?.Enable();

    protected override void OnDisable() => _joint?.Disable();

    protected override void OnDestroy() => Part();
}
