namespace Drossen;

/// <summary>Runs at the player and strikes when near. The blow lands when the clip calls `AttackClimax`, if the player is still within reach.</summary>
public abstract class AbstractCloseRangeEnemy : AbstractEnemy
{
    protected const float ONE_FRAME = 0.001f, IGNORE_ATTACK_COOLDOWN_PROBABILITY = 0.3f, AFTER_BLADE = 0.35f;

    internal float _maxAttackDistance, _attackCooldownDuration, _attackRadius;
    internal int _attackDamage;
    internal SceneObject _attackCenter = null!;
    /// <summary>How hard the camera shakes with a blow nearby.</summary>
    internal float _blowShake;
    private Countdown _beingHit;

    protected override bool Gathers => true;

    /// <summary>If it was hit within this many seconds before the climax, the blow does nothing.</summary>
    protected virtual float BeingHitDuration => 0;
    /// <summary>Whether the cooldown starts at the end of a blow instead of its beginning.</summary>
    protected virtual bool RestsAfterBlow => false;

    public override void Activate()
    {
        base.Activate();
        StartCheckForAttack();
    }

    protected override bool CheckForAttack()
    {
        if (DistanceFromPlayer() > _maxAttackDistance)
            return false;
        Attacking = true;
        Attack();
        if (!RestsAfterBlow)
            StartAttackCooldown(_attackCooldownDuration);
        return true;
    }

    /// <summary>Starts the blow: usually triggers a clip that calls `AttackClimax`.</summary>
    protected abstract void Attack();

    protected virtual void AttackClimax()
    {
        Strike(_attackCenter.Transform.Position);
        ShakeNear(_blowShake);
    }

    private void AttackEnd()
    {
        if (!RestsAfterBlow)
            return;
        Attacking = false;
        StartAttackCooldown(_attackCooldownDuration, IGNORE_ATTACK_COOLDOWN_PROBABILITY);
    }

    private void MeleeAttackClimax() => AttackClimax();
    private void MeleeAttackEnd() => AttackEnd();

    protected bool Strike(Vector3 center) => !_beingHit.IsRunning && Strike(center, _attackRadius, _attackDamage);

    protected override void OnHurt(in Blow blow) => _beingHit.Start(blow.Kind == BlowKind.Blade ? Math.Min(BeingHitDuration, AFTER_BLADE) : BeingHitDuration);
}
