namespace Drossen;

/// <summary>A shake that fades out. A weaker one never interrupts a stronger one.</summary>
internal sealed class Jolt(Component owner, Action<Vector2> move)
{
    private float _reach;
    private Routine? _shake;

    /// <param name="factor">Enlarges the movement, but is ignored when two shakes are compared.</param>
    internal void Start(float force, float duration, float factor = 1)
    {
        if (force <= _reach)
            return;
        Stop();
        _shake = owner.Run(Shake(force * factor, duration));
    }

    /// <summary>Ends the shake at once, so that it doesn't block weaker ones.</summary>
    internal void Stop()
    {
        owner.Stop(_shake);
        _reach = 0;
        move(default);
    }

    private IEnumerator<Wait> Shake(float force, float duration) => Change.Over(duration, t =>
    {
        _reach = force * (1 - t);
        move(new(Side() * _reach, Side() * _reach));
    });

    private static int Side() => Rng.Range(0, 2) == 0 ? 1 : -1;
}
