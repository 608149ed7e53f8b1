namespace Drossen;

/// Particles that hurt the player whom they enter, each by itself, or slow him as long as he is among them.
public sealed class TouchingParticles : Component
{
    internal ParticleSystem _ps = null!;
    /// For each particle.
    internal int _damage;
    /// Game seconds of contact that pass between two touches that count.
    internal float _frequency;
    internal bool _slows;
    private float _pause;

    protected override void OnCreate()
    {
        if (_damage > 0)
            _ps.OnEntered += Hurt;
    }

    /// Before the first of them fly.
    protected override void OnEnable() => _ps.Watched = PlayerMain.Instance.Get<CapsuleCollider>();

    protected override void OnFrame()
    {
        if (_slows && _ps.IsTouching && IsDue())
            EventManager.OnSporeGasContact.Dispatch();
    }

    private void Hurt(int particles)
    {
        if (!IsDue())
            return;
        for (int i = 0; i < particles; i++)
            PlayerMain.Instance.Damage(_damage, 0, Vector3.Zero, useLaserHitSound: true);
    }

    private bool IsDue()
    {
        _pause -= Time.Delta;
        if (_pause > 0)
            return false;
        _pause = _frequency;
        return true;
    }
}
