namespace Drossen;

/// <summary>A place at the edge of a ship where enemies climb aboard. Its front points inward.</summary>
public sealed class Boarding : Component
{
    private const float DEPTH = 6, HIGHEST = 3, DURATION = 0.9f;

    internal ParticleSystem _splash = null!;
    /// <summary>How far behind it they come up, and how far before it they land.</summary>
    internal float _out = 4, _in = 3.5f;

    public void Bring(AbstractEnemy enemy) => Run(Climb(enemy));

    private IEnumerator<Wait> Climb(AbstractEnemy enemy)
    {
        _splash.Play();
        Vector3 start = Transform.ToWorld(new(0, -DEPTH, -_out)), end = Transform.ToWorld(new(0, 0, _in));
        for (float t = 0; t < 1 && IsAlive(enemy) && !enemy.Dead; t += Time.Delta / DURATION)
        {
            float up = MathF.Min(t * 1.6f, 1);
            enemy.Transform.Position = Vector3.Lerp(start, end, t * t) with { Y = float.Lerp(-DEPTH, HIGHEST, up) * (t < 0.7f ? 1 : (1 - t) / 0.3f) };
            yield return Wait.Frame;
        }
    }
}
