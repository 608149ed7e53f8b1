namespace Drossen;

/// Lashes all round it, and brings the ceiling down on who stands still.
public sealed class PlantEnemy : AbstractStrikingEnemy
{
    private const float TURN = 0.15f, DEAD_TENTACLES_SPEED = 0.2f;

    internal float _maxAreaAttackDistance, _areaAttackCooldownDuration;
    internal Animator? _tentaclesAnimator;
    private Countdown _areaRest;

    protected override void OnEnable()
    {
        base.OnEnable();
        SetTentaclesSpeed(1);
    }

    private void SetTentaclesSpeed(float speed)
    {
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = speed;
    }

    public override void Activate()
    {
        _areaRest.Clear();
        base.Activate();
        Play("Enemies/plant-activated", 2);
    }

    protected override void Live()
    {
        base.Live();
        if (activated)
            TurnToPlayer(TURN);
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (attacking)
            return false;
        if (CanStrike(distance))
            MeleeAttack();
        else if (canGetDamage && distance <= _maxAreaAttackDistance && !_areaRest.IsRunning)
            AreaAttack();
        return false;
    }

    private void AreaAttack()
    {
        attacking = true;
        _animator.Trigger("areaAttack");
        Play("Enemies/plant-area-attack", 2, Rng.Range(0.8f, 1));
    }

    private void AreaAttackClimax() => WarnedStrike.At(Player.Transform.Position, "PlantFallingObject", this);

    private void AreaAttackEnd()
    {
        attacking = false;
        _areaRest.Start(_areaAttackCooldownDuration);
    }

    protected internal override void Step() => Play("Enemies/bloated-zombie-step", 1.35f);

    protected override void OnDeath()
    {
        attacking = false;
        SetTentaclesSpeed(DEAD_TENTACLES_SPEED);
    }
}
