using Jitter2.Dynamics;
using Jitter2.LinearMath;

namespace Engine;

/// <summary>The solver's side of a body, or of a collider without one: follows its transform, or leads it.</summary>
internal sealed class Rig
{
    private const float LONGEST_PUSH = 3;       // farther in one step is a leap: it pushes nothing on its way

    private readonly Transform _transform;
    private Vector3 _position, _pushedFrom;
    private Quaternion _rotation, _turnedFrom;
    private long _placed = -1;
    private bool _isMoving;

    internal readonly RigidBody Rigid = Simulation.World.CreateRigidBody();
    internal readonly Body? Body;
    internal int Solids;

    /// <summary>Of a body, or of a collider alone.</summary>
    internal Rig(Component owner)
    {
        _transform = owner.Transform;
        Body = owner as Body;
        Rigid.Tag = this;
        Rigid.Damping = (0, 0);
        Rigid.Friction = 0;
        Rigid.MotionType = MotionType.Static;
    }

    /// <summary>Whether others feel where it goes.</summary>
    private bool Moves => Solids > 0 || Rigid.Constraints.Count > 0;

    /// <summary>Moved by position since a step found it somewhere else.</summary>
    internal bool HasMoved { get; private set; }

    /// <summary>What is switched on anew starts where it is, and has come from nowhere.</summary>
    internal void Rest()
    {
        _placed = -1;
        HasMoved = false;
    }

    internal Collider Find(ulong shape)
    {
        if (Body != null)
            foreach (var one in Rigid.Shapes)
                if (one.ShapeId == shape)
                    return ((ColliderShape)one).Owner;
        return ((ColliderShape)Rigid.Shapes[0]).Owner;
    }

    /// <summary>To where its transform has gone.</summary>
    internal bool Place()
    {
        var (position, rotation) = (_transform.Position, _transform.Rotation);
        if (position == _position && rotation == _rotation && _placed >= 0)
            return false;
        if (_placed < 0)
            _placed = Simulation.Steps;
        else if (_placed < Simulation.Steps && Rigid.MotionType != MotionType.Dynamic)
            BeginMove();
        bool isLeap = position != _position && (Rigid.MotionType == MotionType.Dynamic || Vector3.DistanceSquared(position, _position) > LONGEST_PUSH * LONGEST_PUSH);
        (_position, _rotation) = (position, rotation);
        Set(position, rotation, isLeap && Solids > 0);
        return true;
    }

    private void BeginMove()
    {
        HasMoved = true;
        if (_isMoving)
            return;
        _isMoving = true;
        (_pushedFrom, _turnedFrom) = (_position, _rotation);
        Simulation.Moving.Add(this);
    }

    /// <summary>Only a leap ends contacts: a player who turns on the spot goes on standing on the floor.</summary>
    private void Set(Vector3 position, Quaternion rotation, bool isLeap)
    {
        if (isLeap)
            Rigid.Position = position;
        ref var data = ref Rigid.Data;
        data.Position = position;
        data.Orientation = rotation;
        foreach (var shape in Rigid.Shapes)
            Simulation.World.DynamicTree.Update(shape);
    }

    /// <summary>What is moved by position goes the way in the step itself, so that it pushes what stands there.</summary>
    internal void BeginPush(float seconds)
    {
        var way = _position - _pushedFrom;
        if (!Moves || way.LengthSquared() > LONGEST_PUSH * LONGEST_PUSH)
            return;
        if (Rigid.MotionType == MotionType.Static)
            Rigid.MotionType = MotionType.Kinematic;
        Set(_pushedFrom, _turnedFrom, false);
        Rigid.Velocity = way / seconds;
        Rigid.AngularVelocity = Turning(_turnedFrom, _rotation) / seconds;
    }

    internal void EndPush()
    {
        _isMoving = false;
        if (!Moves || Rigid.MotionType != MotionType.Kinematic)
            return;
        Rigid.Velocity = JVector.Zero;
        Rigid.AngularVelocity = JVector.Zero;
        Set(_position, _rotation, false);
    }

    private static Vector3 Turning(Quaternion from, Quaternion to)
    {
        var turn = to * Quaternion.Inverse(from);
        if (turn.W < 0)
            turn = -turn;
        var axis = new Vector3(turn.X, turn.Y, turn.Z);
        float sin = axis.Length();
        return sin < 1e-6f ? default : axis / sin * (2 * MathF.Atan2(sin, turn.W));
    }

    /// <summary>Takes back what the step has done along the other axes.</summary>
    internal void Hold(Vector3 free)
    {
        ref var data = ref Rigid.Data;
        data.Position = _position + ((Vector3)data.Position - _position) * free;
        data.Velocity = (Vector3)data.Velocity * free;
    }

    /// <summary>The transform goes where the step has put it.</summary>
    internal void Lead()
    {
        ref var data = ref Rigid.Data;
        if (data.Position != (JVector)_position)
            _transform.Position = data.Position;
        if (data.Orientation != (JQuaternion)_rotation)
            _transform.Rotation = data.Orientation;
        (_position, _rotation) = (_transform.Position, _transform.Rotation);
    }
}
