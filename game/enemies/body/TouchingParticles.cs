namespace Drossen;

/// Particles that hurt the player whom they enter, each by itself, or slow him.
public sealed class TouchingParticles : Component
{
    internal ParticleSystem _ps = null!;
    /// For each particle; none only touch.
    internal int _damage;
    /// Game seconds of contact that pass between two touches that count.
    internal float _frequency;
    internal bool _slows;
    private float _pause;

    protected override void OnStart()
    {
        _ps.Watched = PlayerMain.Instance.Get<CapsuleCollider>();
        _ps.OnEntered += Touch;
    }

    private void Touch(int particles)
    {
        _pause -= Time.Delta;
        if (_pause > 0)
            return;
        _pause = _frequency;
        if (_slows)
            EventManager.OnSporeGasContact.Dispatch();
        for (int i = 0; i < particles && _damage > 0; i++)
            PlayerMain.Instance.Damage(_damage, 0, Vector3.Zero, useLaserHitSound: true);
    }
}
