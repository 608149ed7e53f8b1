namespace Drossen;

/// <summary>Moves a tentacle at a random speed. It does nothing else.</summary>
public sealed class Tentacle : Component
{
    internal Animator _animator = null!;

    protected override void OnStart() => _animator.Set("speed", Rng.Range(0.5f, 1));
}
