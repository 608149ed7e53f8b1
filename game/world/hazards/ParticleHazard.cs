namespace Drossen;

/// <summary>A cloud or a jet that hurts the player as long as one of its particles touches him, and his enemies as long as they stand in it.</summary>
public abstract class ParticleHazard : Component, IHazard
{
    private const float SET_UP_DELAY = 2, NEAR = 40, HEIGHT = 2.5f, GIRTH = 1.2f, ENEMY_INTERVAL = 0.3f;

    internal ParticleSystem _particles = null!;
    /// <summary>Where enemies are hurt: half its width, and where it begins and ends ahead.</summary>
    internal float _halfWidth, _from, _to;
    private bool _isReady;
    private float _untilPlayer, _untilEnemies;

    /// <summary>Seconds between two burns of the player.</summary>
    protected abstract float Interval { get; }
    protected virtual bool IsDangerous => true;

    protected abstract void Hurt(PlayerMain player);
    /// <summary>The damage to enemies each time. Walking through twice should kill a common one.</summary>
    protected abstract int EnemyDamage { get; }

    protected override void OnCreate() => Run(SetUp());

    private IEnumerator<Wait> SetUp()
    {
        yield return Wait.Seconds(SET_UP_DELAY);
        _isReady = true;
    }

    protected override void OnFrame()
    {
        if (!_isReady)
            return;
        var player = PlayerMain.Instance;
        bool isNear = Vector3.Distance(player.Transform.Position, Transform.Position) < NEAR;
        _particles.Watched = isNear ? player.Get<CapsuleCollider>() : null;       // particles that are watched cost more
        if (!isNear || !_particles.IsPlaying)
            return;
        if (_particles.IsTouching && IsDue(ref _untilPlayer, Interval))
            Hurt(player);
        if (IsDangerous && IsDue(ref _untilEnemies, ENEMY_INTERVAL))
            Victims.EnemiesIn(Transform.ToWorld(new(0, HEIGHT, (_from + _to) / 2)), new(_halfWidth, HEIGHT, (_to - _from) / 2), Transform.Rotation).ForEach(Hurt);
    }

    private protected virtual void Hurt(IKillable enemy) => enemy.Take(new(EnemyDamage, Transform.Position));

    private static bool IsDue(ref float left, float interval)
    {
        left -= Time.Delta;
        if (left > 0)
            return false;
        left = interval;
        return true;
    }

    public abstract bool Threatens(Vector3 place);

    protected bool IsIn(Vector3 place)
    {
        var there = Transform.ToLocal(place);
        return MathF.Abs(there.X) < _halfWidth + GIRTH && there.Z > _from - GIRTH && there.Z < _to + GIRTH;
    }
}
