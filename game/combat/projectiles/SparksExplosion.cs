namespace Drossen;

/// <summary>Sparks where a shot hits: they fly as soon as they are taken from the pool.</summary>
public sealed class SparksExplosion : PooledBurst
{
    protected override void OnEnable() => Play();
}
