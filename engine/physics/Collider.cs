/*
 * Keeps an object's shapes in the solver in step with its transform, layer and settings. Changes
 * wait: Change queues the collider, and Simulation.Refresh later calls Refresh, which rebuilds the
 * forms if needed, picks the rig of the nearest active body or its own, attaches to it and places
 * the shapes. Detach acts at once and leaves _rig null, by which the next Refresh knows that it
 * must attach. Ground marks come last, as they depend on where the shapes have come to lie.
 */
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>A shape that others touch. It belongs to the nearest body on its object or above; without one it stands still unless moved by position.</summary>
public abstract class Collider : Component
{
    private static int _last;

    private ColliderShape[] _shapes = [];
    private RigidBodyShape[]? _forms;
    /// <summary>
    /// _own is made the first time no body carries the collider, and stays until OnDestroy; _rig is
    /// the one it hangs on now, null while detached.
    /// </summary>
    private Rig? _own, _rig;
    private Vector3 _scale, _offset;
    private Quaternion _turn;
    private bool _isChanged, _isSolid, _isGroundOld;
    private Ground? _ground;
    private readonly List<GroundRun> _runs = [];

    /// <summary>The order of creation.</summary>
    internal readonly int Id = ++_last;
    internal bool IsListed;

    public bool IsTrigger { get; set => Set(ref field, value); }

    /// <summary>None while it is off.</summary>
    public Body? Body
    {
        get
        {
            // A body that is off is passed over and the climb goes on, so one higher up can carry
            // the collider instead.
            for (var o = Object; o != null; o = o.Parent)
                if (o.Get<Body>() is { IsActive: true } body)
                    return body;
            return null;
        }
    }

    public Bounds Bounds
    {
        get
        {
            Simulation.Refresh();
            if (_rig == null)
                return new(Transform.Position, Transform.Position);
            var (min, max) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
            foreach (var shape in _shapes)
            {
                shape.CalculateBoundingBox(_rig.Rigid.Orientation, _rig.Rigid.Position, out var box);
                (min, max) = (Vector3.Min(min, box.Min), Vector3.Max(max, box.Max));
            }
            return new(min, max);
        }
    }

    internal ReadOnlySpan<ColliderShape> Shapes => _shapes;
    /// <summary>The body it hangs on, as the solver knows it.</summary>
    internal Body? Carrier => _rig?.Body;
    internal bool IsMobile => _rig != null && (_rig.Body != null || _rig.HasMoved);

    /// <summary>The plain shapes at this scale, and where their middle lies on the object.</summary>
    private protected abstract RigidBodyShape[] Form(Vector3 scale);
    private protected virtual Vector3 Middle => default;
    private protected virtual Quaternion Lie => Quaternion.Identity;

    private protected void SetForm<T>(ref T field, T value)
    {
        field = value;
        // Without forms the next Refresh detaches the old shapes and builds new ones; until then
        // the old ones stay where they are.
        _forms = null;
        Change();
    }

    private void Set<T>(ref T field, T value)
    {
        field = value;
        Reattach();
    }

    protected override void OnCreate() => Transform.Moved += Change;

    protected override void OnEnable() => Change();

    protected override void OnDisable() => Detach();

    protected override void OnDestroy()
    {
        Transform.Moved -= Change;
        if (_own != null)
            Simulation.World.Remove(_own.Rigid);
    }

    internal override void OnLayerChanged() => Reattach();

    /// <summary>What lay on it falls or lies anew, by what it has become.</summary>
    internal void Reattach()
    {
        // Shapes hold their layer and trigger flag as read-only, so a new value needs new shapes,
        // and only Attach makes them.
        Detach();
        Change();
    }

    internal override void OnHooksChanged()
    {
        if (_rig != null)
            Touches.Watch(this);
    }

    internal void Change()
    {
        // The flag keeps it in the queue just once, however often it moves. One that is off isn't
        // queued; OnEnable makes up for it.
        if (_isChanged || !IsOn)
            return;
        _isChanged = true;
        Simulation.Change(this);
    }

    internal void Refresh()
    {
        _isChanged = false;
        if (!IsOn)
            return;
        var scale = Transform.Scale;
        if (_forms == null || scale != _scale)
        {
            Detach();
            _scale = scale;
            _forms = Form(Vector3.Abs(scale));
        }
        var rig = Body?.Rig ?? (_own ??= new(this));
        if (rig != _rig)
        {
            Detach();
            Attach(rig);
        }
        bool isMoved = rig == _own ? rig.Place() : Adjust(false);
        if (Crowd.Ground is { } ground && (isMoved || _isGroundOld))
        {
            // Leaving comes first, or EnterGround would find the same ground and return. What has
            // just been moved by position after a step is not entered again in this call.
            LeaveGround();
            if (!isMoved || !rig.HasMoved)
                EnterGround(ground);
        }
    }

    internal void ForgetGround()
    {
        _isGroundOld = true;
        Change();
    }

    /// <summary>Only what stands still is ground, or closes it.</summary>
    internal void EnterGround(Ground ground)
    {
        _isGroundOld = false;
        if (_ground == ground || _rig == null || IsTrigger || !(Object.GetAbove<Obstacle>() is { } obstacle ? obstacle.Closes : _rig.Body == null))
            return;
        _ground = ground;
        _runs.Clear();
        foreach (var shape in _shapes)
        {
            if (shape.IsIn(Navigation.Floors))
                ground.Mark(shape, true, _runs);
            ground.Mark(shape, false, _runs);
        }
        ground.Count(_runs, 1);
    }

    private void LeaveGround()
    {
        // _runs still lists what was counted, so the same is taken back even after the shapes have
        // moved. A ground that has been replaced is just let go.
        if (_ground != null && _ground == Crowd.Ground)
            _ground.Count(_runs, -1);
        _ground = null;
    }

    private void Attach(Rig rig)
    {
        _rig = rig;
        if (rig == _own)
            rig.Rest();
        if (_shapes.Length != _forms!.Length || _shapes.Length > 0 && (_shapes[0].Form != _forms[0] || _shapes[0].Layer != Object.Layer || _shapes[0].IsTrigger != IsTrigger))
            _shapes = Array.ConvertAll(_forms, form => new ColliderShape(this, form, IsTrigger, Object.Layer));
        Adjust(true);
        foreach (var shape in _shapes)
            rig.Rigid.AddShape(shape, MassInertiaUpdateMode.Preserve);
        // Remembered, since Set changes IsTrigger before it detaches: Detach must take from Solids
        // just what was added here.
        _isSolid = !IsTrigger;
        if (_isSolid)
            rig.Solids++;
        rig.Body?.ForgetMass();
        _isGroundOld = true;
        Touches.Watch(this);
    }

    private void Detach()
    {
        if (_rig == null)
            return;
        foreach (var shape in _shapes)
            _rig.Rigid.RemoveShape(shape, MassInertiaUpdateMode.Preserve);
        if (_isSolid)
            _rig.Solids--;
        _rig.Body?.ForgetMass();
        _rig = null;
        LeaveGround();
    }

    /// <summary>Its place on its body, where it may be moved too.</summary>
    private bool Adjust(bool isNew)
    {
        var (offset, turn) = (Vector3.Zero, Quaternion.Identity);
        if (_rig!.Body is { } body && body.Object != Object)
        {
            offset = Vector3.Transform(Transform.Position - body.Transform.Position, Quaternion.Inverse(body.Transform.Rotation));
            turn = Quaternion.Inverse(body.Transform.Rotation) * Transform.Rotation;
        }
        const float GRAIN = 1e-3f;      // less is rounding, while the body carries it about
        // Quaternions of opposite sign are the same turn, hence Abs. The old place is kept on
        // return, so small shifts add up until they count: four of 0.0003 come to 0.0012 and pass.
        if (!isNew && Vector3.DistanceSquared(offset, _offset) < GRAIN * GRAIN && MathF.Abs(Quaternion.Dot(turn, _turn)) > 1 - GRAIN * GRAIN)
            return false;
        (_offset, _turn) = (offset, turn);
        // Form gets the scale without its sign, the middle with it: at scale (-2, 1, 1) a sphere
        // with Radius 0.5 and Center (1, 0, 0) has radius 1 and its middle at (-2, 0, 0).
        var middle = offset + Vector3.Transform(Middle * _scale, turn);
        var lie = JMatrix.CreateFromQuaternion(turn * Lie);
        foreach (var shape in _shapes)
        {
            shape.Translation = middle;
            shape.Transformation = lie;
            // New shapes aren't on the rig yet; Attach adds them after this.
            if (!isNew)
                Simulation.World.DynamicTree.Update(shape);
        }
        return true;
    }
}
