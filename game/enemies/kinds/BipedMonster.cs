/*
 * Takes one attack at a time from choice to rest. Activate starts the roar and the search for an
 * attack together; CheckForAttack then picks tongue or bite by distance and triggers its clip. The
 * climax methods bring the damage, the tongue through a collider that is switched on and the bite
 * through a single Strike, and the end methods call Rest, which starts the cooldown.
 */
namespace Drossen;

/// <summary>Attacks with its tongue from afar and bites when near, with a pause after each attack.</summary>
public sealed class BipedMonster : AbstractEnemy
{
    private const float IGNORE_ATTACK_COOLDOWN_PROBABILITY = 0.3f, ROTATE_TOWARDS_PLAYER_WHILE_ATTACKING_DURATION = 0.4f, PACE_WHILE_BUSY = 0.15f;

    internal float _tongueAttackDistance, _biteAttackDistance, _biteAttackRadius, _attackCooldownDuration;
    internal int _tongueAttackDamage, _biteAttackDamage;
    internal BipedMonsterTongueCollider _tongueCollider = null!;
    internal SceneObject _biteAttackCenter = null!;
    private Countdown _aiming;
    private bool _isRoaring;

    /// <summary>
    /// Replaces the base pace instead of scaling it, so whatever the base works out has no effect
    /// while the monster is busy.
    /// </summary>
    protected override float Pace => Attacking || _isRoaring ? PACE_WHILE_BUSY : base.Pace;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Subscribed at creation and not in OnEnable, where each new enabling would add another
        // handler and multiply the damage of a lick.
        _tongueCollider.OnPlayerTriggerEnter += Lick;
    }

    /// <summary>Attacks with the tongue, unless a wall is in the way.</summary>
    private void Lick()
    {
        if (!IsWallBetween())
            DamagePlayer(_tongueAttackDamage);
    }

    protected override void OnEnable()
    {
        // A monster disabled in mid-lick would otherwise come back with its tongue out and its
        // body unable to turn.
        PullInTongue();
        base.OnEnable();
        Roar(false);
    }

    private void PullInTongue() => (_tongueCollider.Object.Active, _agent.TurnsBody) = (false, true);

    private void Roar(bool isRoaring) => _animator.Set("roaring", _isRoaring = isRoaring);

    public override void Activate()
    {
        base.Activate();
        Roar(true);
        StartCheckForAttack();
    }

    private void RoaringApex()
    {
        Play("Enemies/biped-monster-roar", 2);
        Shake(0.25f, 2.5f);
    }

    private void RoaringEnd() => Roar(false);

    protected override void Live()
    {
        base.Live();
        // For the first 0.4 seconds of an attack it follows the player, even though the agent may
        // not turn the body; after that the direction holds and the player can step aside.
        // Dropping Y keeps it upright.
        if (_aiming.IsRunning)
            Transform.Rotation = Angle.Look(Misc.Direction(Transform.Position, Player.Transform.Position) with { Y = 0 });
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        // Sight is needed for the bite too, not just for the tongue.
        if (distance > _tongueAttackDistance || !IsPlayerInSight(_tongueAttackDistance))
            return false;
        // An attack cuts the roar short, so RoaringEnd need not have come first.
        Roar(false);
        Attacking = true;
        _aiming.Start(ROTATE_TOWARDS_PLAYER_WHILE_ATTACKING_DURATION);
        if (distance > _biteAttackDistance)
            TongueAttack();
        else
            BiteAttack();
        return true;
    }

    private void TongueAttack()
    {
        _agent.TurnsBody = false;
        _animator.Trigger("tongueAttack");
        Play("Enemies/biped-monster-tongue", 2);
    }

    private void TongueAttackClimax()
    {
        _tongueCollider.Object.Active = true;
        Shake(0.25f);
        ShakeNear(0.125f);
    }

    private void TongueAttackEnd()
    {
        PullInTongue();
        Rest();
    }

    private void BiteAttack()
    {
        _animator.Trigger("biteAttack");
        Play("Enemies/biped-monster-crunch", 2);
    }

    private void BiteAttackClimax()
    {
        Strike(_biteAttackCenter.Transform.Position, _biteAttackRadius, _biteAttackDamage);
        Shake(0.25f);
        ShakeNear(0.125f);
    }

    private void BiteAttackEnd() => Rest();

    private void Rest()
    {
        Attacking = false;
        StartAttackCooldown(_attackCooldownDuration, IGNORE_ATTACK_COOLDOWN_PROBABILITY);
    }

    protected internal override void Step()
    {
        Tread("Enemies/biped-monster-step");
        ShakeNear(0.2f, 0.25f);
    }

    /// <summary>
    /// Death may fall between the climax and the end of a lick, and the collider would then stay
    /// active on the body.
    /// </summary>
    protected override void OnDeath() => PullInTongue();
}
