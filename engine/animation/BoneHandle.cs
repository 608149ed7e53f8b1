namespace Engine;

/// <summary>One bone of an animated model, for code.</summary>
public sealed class BoneHandle
{
    private readonly Animator _animator;
    private Vector3 _turn, _shift;
    private float _size = 1;
    private SceneObject? _load;

    internal BoneHandle(Animator animator, string name) => (_animator, Name) = (animator, name);

    public string Name { get; }

    /// <summary>Degrees on top of what the clip does.</summary>
    public Vector3 Turn
    {
        get => _turn;
        set
        {
            _turn = value;
            Change();
        }
    }

    public Vector3 Shift
    {
        get => _shift;
        set
        {
            _shift = value;
            Change();
        }
    }

    public float Size
    {
        get => _size;
        set
        {
            _size = value;
            Change();
        }
    }

    /// <summary>In the world.</summary>
    public Vector3 Position => _animator.Transform.ToWorld(_animator.PlaceOf(Name).Place);
    public Quaternion Rotation => _animator.Transform.Rotation * _animator.PlaceOf(Name).Turn;

    /// <summary>The object goes where the bone goes. While the animator is disabled it is the other way round: a body thrown about by physics.</summary>
    public void Carry(SceneObject load) => _load = load;

    /// <summary>The bone always goes where this object is, whatever the clip does.</summary>
    public SceneObject? Follows { get; set; }

    /// <summary>Its tip is held at a place in the world, whatever the clip does.</summary>
    /// <param name="tip">As the model rests, in its space.</param>
    /// <param name="shin">Bends there as a knee does; without it the bone stretches a little.</param>
    public void Reach(Vector3 tip, Vector3 place, string? shin = null)
    {
        Grip = new(tip, place, shin);
        _animator.Redo();
    }

    public void LetGo()
    {
        Grip = null;
        _animator.Redo();
    }

    internal Reach? Grip { get; private set; }
    internal BonePose Own { get; private set; } = BonePose.Rest;
    internal SceneObject? Leader => IsAlive(Follows) ? Follows : !_animator.Enabled && IsAlive(_load) ? _load : null;
    internal bool IsLoaded => IsAlive(_load);

    internal void MoveLoad()
    {
        var (place, turn) = _animator.PlaceOf(Name);
        var transform = _load!.Transform;
        if (_load.Parent == _animator.Object)
            (transform.LocalPosition, transform.LocalRotation) = (place, turn);
        else
        {
            transform.Rotation = _animator.Transform.Rotation * turn;
            transform.Position = _animator.Transform.ToWorld(place);
        }
    }

    private void Change()
    {
        Own = new(Angle.Rotation(_turn), _shift, _size);
        _animator.Redo();
    }
}
