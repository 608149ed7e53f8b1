namespace Drossen;

/// Strikes in three ways, and slows down under fire.
public sealed class BladedDrossen : AbstractCloseRangeEnemy
{
    private const float STUNNED_DURATION = 1, CANNOT_BE_STUNNED_DURATION = 1, STUNNED_MULTIPLIER_FACTOR = 0.8f;
    private static readonly string[] ATTACKS = ["attack0", "attack1", "attack2"];

    private Countdown _stunned, _cannotBeStunned;
    private float _originalRootMotionMult;

    protected override float BeingHitDuration => ONE_FRAME;

    protected override void OnCreate()
    {
        base.OnCreate();
        _originalRootMotionMult = _rootMotionCustomMultiplier;
    }

    protected override void Live()
    {
        base.Live();
        _rootMotionCustomMultiplier = _originalRootMotionMult * (_stunned.IsRunning ? STUNNED_MULTIPLIER_FACTOR : 1);
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/bladed-drossen-growl");
    }

    protected override void Attack()
    {
        _animator.Trigger(Rng.Pick(ATTACKS));
        Transform.Rotation = FacingPlayer;
    }

    protected override void OnAttackClimax()
    {
        Play("Enemies/bladed-drossen-attack", 2);
        base.OnAttackClimax();
    }

    protected override void OnHurt()
    {
        base.OnHurt();
        if (_cannotBeStunned.IsRunning)
            return;
        _stunned.Start(STUNNED_DURATION);
        _cannotBeStunned.Start(CANNOT_BE_STUNNED_DURATION);
    }

    protected override void OnStep() => Play("Enemies/bladed-drossen-step", 1.5f);

    public override void Die()
    {
        base.Die();
        GameData.IncrementCompendiumProgress("CompendiumBladedDrossen");
        Play("Enemies/bladed-drossen-death");
    }
}
