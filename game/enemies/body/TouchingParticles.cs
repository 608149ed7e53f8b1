namespace Drossen;

/// <summary>Particles that hurt the player whom they enter, or slow him as long as he is among them.</summary>
public sealed class TouchingParticles : Component
{
    internal ParticleSystem _particles = null!;
    internal int _damage;
    /// <summary>Game seconds from one touch that counts to the next. At 0 each particle counts by itself.</summary>
    internal float _interval;
    internal bool _slows;
    /// <summary>The enemy that they come from, if they are no part of him.</summary>
    internal SceneObject? _owner;
    private Countdown _pause;

    protected override void OnCreate()
    {
        if (_damage > 0)
            _particles.OnEntered += Hurt;
    }

    /// <summary>Before the first of them fly.</summary>
    protected override void OnEnable() => _particles.Watched = PlayerMain.Instance.Get<CapsuleCollider>();

    protected override void OnFrame()
    {
        if (_slows && _particles.IsTouching && IsDue())
            EventManager.OnSporeGasContact.Dispatch();
    }

    private void Hurt(int particles)
    {
        if (!IsDue())
            return;
        for (int i = _interval > 0 ? 1 : particles; i > 0; i--)
            PlayerMain.Instance.Take(new(_damage, Transform.Position, By: _owner ?? Object));
    }

    private bool IsDue()
    {
        if (_pause.IsRunning)
            return false;
        _pause.Start(_interval);
        return true;
    }
}
