namespace Drossen;

/// Strikes who is near and spits at who is not; both rest by themselves, and it never stops looking for a chance.
public abstract class AbstractSpittingEnemy : AbstractEnemy, IShooter
{
    private const int DEBRIS = 10;

    internal float _maxMeleeAttackDistance, _maxSpitAttackDistance, _meleeAttackCooldownDuration, _spitAttackCooldownDuration, _meleeAttackRadius;
    internal int _meleeAttackDamage, _spitAttackDamage;
    internal SceneObject _attackCenter = null!;
    internal Transform _spitStartPoint = null!;
    protected Countdown _meleeRest, _spitRest;

    public Transform shootStartPoint => _spitStartPoint;
    public Vector3 aimingDirection => Transform.Forward;

    public override void Activate()
    {
        base.Activate();
        _meleeRest.Clear();
        _spitRest.Clear();
        StartCheckForAttack();
    }

    protected bool CanStrike(float distance) => distance <= _maxMeleeAttackDistance && !_meleeRest.IsRunning;

    /// Between the two distances it only comes nearer.
    protected bool CanSpit(float distance) =>
        distance <= _maxSpitAttackDistance && distance > 2 * _maxMeleeAttackDistance && !_spitRest.IsRunning && IsPlayerInSight(_maxSpitAttackDistance);

    protected void MeleeAttack(string trigger = "meleeAttack")
    {
        attacking = true;
        _meleeRest.Hold();
        _animator.Trigger(trigger);
    }

    protected virtual void MeleeAttackClimax()
    {
        Misc.CreateDebris(_attackCenter.Transform.Position, DEBRIS, 1);
        Strike(Transform.Position, _meleeAttackRadius, _meleeAttackDamage);
        Play("Enemies/spider-melee-attack", 2);
        Shake(0.25f);
        ShakeNear(0.25f);
    }

    private void MeleeAttackEnd()
    {
        attacking = false;
        _meleeRest.Start(_meleeAttackCooldownDuration);
    }

    protected void SpitAt(float firstAngle, float step, int count, float maxRandomness = 0)
    {
        Play("Enemies/spider-spit");
        EnemySpit.Spray(this, "SpiderSaliva", _spitAttackDamage, firstAngle, step, count, maxRandomness);
    }
}
