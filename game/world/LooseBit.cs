namespace Drossen;

/// A small thing thrown along the floor, each of another size; it lies there for a while.
public abstract class LooseBit : Component
{
    protected const float AUTO_DESTROY_DELAY = 5;
    private const float MAX_TURN = 10;

    internal Body _rb = null!;
    internal bool _addTorque;
    /// What is seen of it; a body keeps its size.
    internal SceneObject _look = null!;
    private Vector3 _originalScale;

    protected abstract (float Min, float Max) Force { get; }
    /// Where it starts, and how hard it is thrown upward.
    protected virtual float FixedHeightFromGround => 0.01f;

    protected override void OnCreate() => _originalScale = _look.Transform.LocalScale;

    protected override void OnEnable() => _look.Transform.LocalScale = _originalScale * Rng.Range(0.5f, 1f);

    public void Init(Vector3 direction, float forceMultiplier)
    {
        direction = Vector3.Transform(direction, Angle.About(Vector3.UnitY, Rng.Range(-MAX_TURN, MAX_TURN)));
        Transform.Position = Transform.Position with { Y = FixedHeightFromGround };
        float force = Rng.Range(Force.Min, Force.Max) * forceMultiplier;
        Run(Fly(new(direction.X * force, FixedHeightFromGround, direction.Z * force)));
    }

    protected virtual IEnumerator<Wait> Fly(Vector3 push)
    {
        _rb.Push(push, Push.Impulse);
        if (_addTorque)
            _rb.Spin(new(push.Length()), Push.Impulse);
        yield return Wait.Seconds(AUTO_DESTROY_DELAY);
        MiscPool.Instance.AddToPool(Object);
    }
}
