namespace Drossen;

/// <summary>Strikes the player when he is near and spits at him when he is not, each with a cooldown of its own.</summary>
public abstract class AbstractSpittingEnemy : AbstractStrikingEnemy, IShooter
{
    internal float _maxSpitAttackDistance, _spitAttackCooldownDuration;
    internal int _spitAttackDamage;
    internal Transform _spitStartPoint = null!;
    protected Countdown _spitRest;

    public Transform ShootStartPoint => _spitStartPoint;
    public Vector3 AimingDirection => Transform.Forward;
    public bool IsAnnounced => StrikesHard;

    public override void Activate()
    {
        _spitRest.Clear();
        base.Activate();
    }

    /// <summary>Spits only while it is visible, so that the player sees where the spit comes from.</summary>
    protected bool CanSpit(float distance) =>
        CanGetDamage && distance <= _maxSpitAttackDistance && distance > 2 * _maxMeleeAttackDistance && !_spitRest.IsRunning && IsPlayerInSight(_maxSpitAttackDistance);

    protected void SpitAt(float firstAngle, float step, int count, float maxRandomness = 0)
    {
        Play("Enemies/spider-spit");
        EnemySpit.Spray(this, "SpiderSaliva", _spitAttackDamage, firstAngle, step, count, maxRandomness);
    }
}
