/*
 * Keeps place, rotation and scale relative to the parent as the truth, and works out world values
 * from them only when somebody reads one. A change to a local value leaves this transform and all
 * below it stale; the next world read refreshes the parents first, then itself. World setters turn
 * their value into a local one and go the same way. For smooth objects, BeginStep notes the pose
 * before a physics step moves them, and Lag gives the matrix from the world place to the one drawn
 * between steps.
 */
namespace Engine;

/// <summary>Where an object stands, turns and how large it is, in the world and below its parent.</summary>
public sealed class Transform
{
    private readonly SceneObject _object;
    private Vector3 _localPosition, _localScale = Vector3.One;
    private Quaternion _localRotation = Quaternion.Identity;
    /// <summary>
    /// World values of the last Refresh, to be trusted only while _isStale is false; _previous and
    /// _previousRotation are the pose from which drawing starts.
    /// </summary>
    private Vector3 _position, _scale, _previous;
    private Quaternion _rotation, _previousRotation;
    private bool _isStale = true, _smooth;
    private static readonly List<Transform> _smoothOnes = [];

    internal Transform(SceneObject o) => _object = o;

    /// <summary>Called at the first change after the world place was last read; physics follows by it.</summary>
    internal Action? Moved;

    public Vector3 LocalPosition
    {
        get => _localPosition;
        set
        {
            // Stored before SetStale, because Moved runs inside it and may read the new place.
            _localPosition = value;
            SetStale();
            // Outside a physics step this is a placement, so the previous place follows at once
            // and no glide is drawn. Within a step it stays behind, and the way between is drawn.
            if (Smooth && !Loop.IsInStep)
                _previous = Position;
        }
    }

    public Quaternion LocalRotation
    {
        get => _localRotation;
        set
        {
            _localRotation = value;
            SetStale();
            if (Smooth && !Loop.IsInStep)
                _previousRotation = Rotation;
        }
    }

    public Vector3 LocalScale
    {
        get => _localScale;
        set
        {
            _localScale = value;
            SetStale();
        }
    }

    public Vector3 LocalAngles
    {
        get => Angle.Of(_localRotation);
        set => LocalRotation = Angle.Rotation(value);
    }

    public Vector3 Position
    {
        get
        {
            Refresh();
            return _position;
        }
        set => LocalPosition = Parent is { } parent ? parent.ToLocal(value) : value;
    }

    public Quaternion Rotation
    {
        get
        {
            Refresh();
            return _rotation;
        }
        // World rotation is parent times local, so the parent's inverse in front leaves the local
        // part.
        set => LocalRotation = Parent is { } parent ? Quaternion.Normalize(Quaternion.Inverse(parent.Rotation) * value) : value;
    }

    public Vector3 Angles
    {
        get => Angle.Of(Rotation);
        set => Rotation = Angle.Rotation(value);
    }

    public float Yaw
    {
        get => Angles.Y;
        set => Angles = Angles with { Y = value };
    }

    public Vector3 Scale
    {
        get
        {
            Refresh();
            return _scale;
        }
    }

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Matrix4x4 Matrix => Matrix4x4.CreateScale(Scale) * Matrix4x4.CreateFromQuaternion(Rotation) * Matrix4x4.CreateTranslation(Position);

    private Transform? Parent => _object.Parent?.Transform;

    public Vector3 ToWorld(Vector3 point) => Position + Vector3.Transform(point * Scale, Rotation);

    public Vector3 ToLocal(Vector3 point)
    {
        var p = Vector3.Transform(point - Position, Quaternion.Inverse(Rotation));
        // Reading Position above has refreshed the cache, so _scale is current here. An axis with
        // scale 0 gives 0 instead of infinity.
        return new(Divide(p.X, _scale.X), Divide(p.Y, _scale.Y), Divide(p.Z, _scale.Z));
    }

    public Vector3 DirectionToWorld(Vector3 direction) => Vector3.Transform(direction, Rotation);
    public Vector3 DirectionToLocal(Vector3 direction) => Vector3.Transform(direction, Quaternion.Inverse(Rotation));

    public void LookAt(Vector3 point) => Rotation = Angle.Look(point - Position);

    /// <summary>About its own axes.</summary>
    public void Turn(float x, float y, float z) => LocalRotation = Quaternion.Normalize(_localRotation * Angle.Rotation(new(x, y, z)));

    public void TurnAround(Vector3 point, Vector3 axis, float degrees)
    {
        var turn = Angle.About(axis, degrees);
        // With the turn in front it acts about world axes; behind, as in Turn, it would act about
        // the object's own.
        var rotation = turn * Rotation;
        Position = point + Vector3.Transform(Position - point, turn);
        Rotation = rotation;
    }

    /// <summary>Drawn between its last two physics steps, with all below it. For what moves in physics steps.</summary>
    public bool Smooth
    {
        get => _smooth;
        set
        {
            if (value && !_smooth)
            {
                // Turning Smooth off only clears the flag; the entry stays listed until BeginStep
                // drops it.
                _smoothOnes.Add(this);
                (_previous, _previousRotation) = (Position, Rotation);
            }
            _smooth = value;
        }
    }

    /// <summary>Where it is drawn.</summary>
    internal Vector3 DrawnPosition => Vector3.Transform(Position, Lag);
    internal Matrix4x4 DrawnMatrix => Matrix * Lag;

    /// <summary>From its place in the world to the one where it is drawn.</summary>
    internal Matrix4x4 Lag
    {
        get
        {
            // The nearest smooth transform from here upward decides alone, and its matrix carries
            // what is below it along rigidly.
            for (var t = this; t != null; t = t.Parent)
                if (t.Smooth)
                    return t.OwnLag;
            return Matrix4x4.Identity;
        }
    }

    private Matrix4x4 OwnLag
    {
        get
        {
            const float LongestStep = 8;        // farther is a leap, not a move
            Refresh();
            var back = _previous - _position;
            if (back == default && _previousRotation == _rotation || back.LengthSquared() > LongestStep * LongestStep)
                return Matrix4x4.Identity;
            // Takes the current rotation back to the blended one.
            var turn = Quaternion.Slerp(_previousRotation, _rotation, Loop.StepPart) * Quaternion.Inverse(_rotation);
            var lag = Matrix4x4.CreateFromQuaternion(turn);
            // The turn is about the world's origin, so its effect on _position is subtracted. From
            // x = 0 to x = 2 with StepPart 0.25, back is -2 and the object is drawn at 2 - 2 *
            // 0.75 = 0.5.
            lag.Translation = _position + back * (1 - Loop.StepPart) - Vector3.Transform(_position, turn);
            return lag;
        }
    }

    internal static void BeginStep()
    {
        // Runs backward because a removal puts the last entry into the gap, and that one has been
        // handled already.
        for (int i = _smoothOnes.Count - 1; i >= 0; i--)
        {
            var t = _smoothOnes[i];
            if (t._object.IsDestroyed || !t._smooth)
            {
                t._smooth = false;
                _smoothOnes[i] = _smoothOnes[^1];
                _smoothOnes.RemoveAt(_smoothOnes.Count - 1);
            }
            else
                (t._previous, t._previousRotation) = (t.Position, t._rotation);
        }
    }

    private static float Divide(float a, float b) => b == 0 ? 0 : a / b;

    internal void SetStale()
    {
        // A refresh always refreshes the parents too, so below a stale transform nothing is fresh
        // and the walk can end here.
        if (_isStale)
            return;
        _isStale = true;
        Moved?.Invoke();
        foreach (var child in _object.ChildList)
            child.Transform.SetStale();
    }

    private void Refresh()
    {
        if (!_isStale)
            return;
        if (Parent is { } parent)
        {
            // Must come first: ToWorld refreshes the parent, and only then are its _rotation and
            // _scale fit to read directly.
            _position = parent.ToWorld(_localPosition);
            _rotation = parent._rotation * _localRotation;
            _scale = parent._scale * _localScale;
        }
        else
            (_position, _rotation, _scale) = (_localPosition, _localRotation, _localScale);
        _isStale = false;
    }
}
