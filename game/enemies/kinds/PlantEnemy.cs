namespace Drossen;

/// Lashes all round it, and brings the ceiling down on who stands still.
public sealed class PlantEnemy : AbstractEnemy
{
    private const float TURN = 0.15f, DEAD_TENTACLES_SPEED = 0.2f;
    private const int DEBRIS = 10;

    internal float _maxMeleeAttackDistance, _maxAreaAttackDistance, _meleeAttackCooldownDuration, _areaAttackCooldownDuration, _meleeAttackRadius;
    internal int _meleeAttackDamage;
    internal SceneObject _attackCenter = null!;
    internal Animator? _tentaclesAnimator;
    private Countdown _meleeRest, _areaRest;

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
        base.Activate();
        Play("Enemies/plant-activated", 2);
        _meleeRest.Clear();
        _areaRest.Clear();
        StartCheckForAttack();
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
        if (distance <= _maxMeleeAttackDistance && !_meleeRest.IsRunning)
            MeleeAttack();
        else if (distance <= _maxAreaAttackDistance && !_areaRest.IsRunning)
            AreaAttack();
        return false;
    }

    private void MeleeAttack()
    {
        attacking = true;
        _animator.Trigger("meleeAttack");
    }

    private void MeleeAttackClimax()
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

    private void AreaAttack()
    {
        attacking = true;
        _animator.Trigger("areaAttack");
        Play("Enemies/plant-area-attack", 2, Rng.Range(0.8f, 1));
    }

    private void AreaAttackClimax() => WarnedStrike.At(Player.Transform.Position, "PlantFallingObject");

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
