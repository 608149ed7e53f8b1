namespace Drossen;

/// Shakes something: it leaps every frame to one of four corners, ever nearer. A weaker jolt never interrupts a stronger one.
internal sealed class Jolt(Component owner, Action<Vector2> move)
{
    private float _reach;
    private Routine? _shake;

    /// <param name="factor">Enlarges it, but does not make it count for more.</param>
    internal void Start(float force, float duration, float factor = 1)
    {
        if (force <= _reach)
            return;
        Stop();
        _shake = owner.Run(Shake(force * factor, duration));
    }

    internal void Stop() => owner.Stop(_shake);

    private IEnumerator<Wait> Shake(float force, float duration)
    {
        float left = 1;
        for (float t = 0; t < 1; t += Time.Delta / duration)
        {
            _reach = force * left;
            move(new(Side() * _reach, Side() * _reach));
            left = 1 - t;
            yield return Wait.Frame;
        }
        _reach = 0;
        move(default);
    }

    private static int Side() => Rng.Range(0, 2) == 0 ? 1 : -1;
}
