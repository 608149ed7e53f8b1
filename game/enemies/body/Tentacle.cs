namespace Drossen;

/// Only moves, each at a pace of its own.
public sealed class Tentacle : Component
{
    internal Animator _animator = null!;

    protected override void OnStart() => _animator.Set("speed", Rng.Range(0.5f, 1));
}
