namespace Drossen;

/// Tells the heart when to beat. It grows on its back, and whoever gets there hurts all of it; when one bursts, the heart falters.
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
