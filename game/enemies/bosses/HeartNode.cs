namespace Drossen;

/// <summary>A weak point on the heart's back. The heart stops for a moment when one is destroyed.</summary>
public sealed class HeartNode : BodyPart
{
    internal ParticleSystem _burst = null!;
    internal Light _light = null!;

    protected override void OnEnable()
    {
        base.OnEnable();
        _meshRenderer.Enabled = _light.Enabled = true;
    }

    protected override void OnDeath(bool deathByMainEnemy)
    {
        _meshRenderer.Enabled = _light.Enabled = false;
        if (deathByMainEnemy)
            return;
        _burst.Play();
        ((Heart)_mainEnemy).Falter();
    }
}
