namespace Drossen;

/// <summary>A burst of rubble to all sides.</summary>
public sealed class RadialDebris : PooledBurst
{
    /// <param name="scale">0.1 to 1; a smaller burst throws larger pieces.</param>
    public void Init(float scale, float forceMultiplier)
    {
        scale = Math.Clamp(scale, 0.1f, 1);
        _particles.Transform.LocalScale = new(scale);
        _particles.Size = new(0.25f * (2 - scale), 0.5f * (2 - scale));
        _particles.Speed = new(75 * forceMultiplier, 100 * forceMultiplier);
        Play();
    }
}
