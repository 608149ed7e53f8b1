namespace Drossen;

/// <summary>A small thing thrown along the floor, each of another size; it lies there for a while. There are hundreds in a fight, so it lives without routines, which would be garbage.</summary>
public abstract class LooseBit : Component
{
    private const float AUTO_DESTROY_DELAY = 5, MAX_TURN = 10;

    internal Body _body = null!;
    internal bool _addTorque;
    /// <summary>What is seen of it; a body keeps its size.</summary>
    internal SceneObject _look = null!;
    private Vector3 _originalScale;
    private Countdown _life;

    protected abstract (float Min, float Max) Force { get; }
    /// <summary>Where it starts, and how hard it is thrown upward.</summary>
    protected virtual float FixedHeightFromGround => 0.01f;

    protected override void OnCreate() => _originalScale = _look.Transform.LocalScale;

    protected override void OnEnable() => _look.Transform.LocalScale = _originalScale * Rng.Range(0.5f, 1f);

    public void Init(Vector3 direction, float forceMultiplier)
    {
        direction = Vector3.Transform(direction, Angle.About(Vector3.UnitY, Rng.Range(-MAX_TURN, MAX_TURN)));
        Transform.Position = Transform.Position with { Y = FixedHeightFromGround };
        float force = Rng.Range(Force.Min, Force.Max) * forceMultiplier;
        _life.Start(AUTO_DESTROY_DELAY);
        Fly(new(direction.X * force, FixedHeightFromGround, direction.Z * force));
    }

    protected virtual void Fly(Vector3 push)
    {
        _body.Push(push, Push.Impulse);
        if (_addTorque)
            _body.Spin(new(push.Length()), Push.Impulse);
    }

    protected override void OnFrame()
    {
        if (!_life.IsRunning)
            MiscPool.Instance.AddToPool(Object);
    }
}
