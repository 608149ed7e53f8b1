namespace Drossen;

/// <summary>Stares at the player, closes, and then rushes at him until it touches him or a wall. A hit while it stares prevents the rush.</summary>
public sealed class EyeEnemy : AbstractEnemy
{
    private const float ATTACKING_SPEED_FACTOR = 4, STUNNED_ATTACKING_SPEED_FACTOR = 2.5f;

    internal float _maxAttackDistance, _attackCooldownDuration;
    internal int _attackDamage;
    /// <summary>How the names of its models begin: the living ones, and the dead ones that take their places.</summary>
    internal string _normalMesh = "", _ragdollMesh = "";
    private bool _isRushing;

    private string DeadBody => _ragdollMesh + _meshRenderer.Model[_normalMesh.Length..];

    /// <summary>A hit doesn't slow it, but keeps it from attacking.</summary>
    protected override (float, float, float) StunRule => (1, 0.25f, 1);

    protected override float Pace => _isRushing ? Stunned ? STUNNED_ATTACKING_SPEED_FACTOR : ATTACKING_SPEED_FACTOR : 1;

    protected override bool IsAlwaysAsFast => true;

    protected override void OnEnable()
    {
        base.OnEnable();
        _isRushing = false;
        Models.Expect(DeadBody);
    }

    public override void Activate()
    {
        base.Activate();
        Play("Enemies/eye-activate", 3);
        StartCheckForAttack();
    }

    protected override bool CheckForAttack()
    {
        if (Stunned || DistanceFromPlayer() > _maxAttackDistance || !IsPlayerInSight(_maxAttackDistance))
            return false;
        Attacking = StandsStill = true;
        Play("Enemies/eye-shuts");
        return true;
    }

    /// <summary>Called by its clip when it has closed.</summary>
    private void Rush() => (_isRushing, StandsStill) = (true, false);

    protected override void OnTriggerStay(Collider other)
    {
        bool isPlayer = other.Object.Layer == Player.Object.Layer;
        if (!_isRushing || !isPlayer && other.Object.Layer != Layers.Number("Environment"))
            return;
        StopAttacking();
        if (isPlayer && !Stunned)
            DamagePlayer(_attackDamage);
    }

    private void StopAttacking()
    {
        _isRushing = Attacking = false;
        _body.Push(Misc.Direction(Player.Transform.Position, Transform.Position) * BOUNCE_BACK_FORCE, Push.Impulse);
        StartAttackCooldown(_attackCooldownDuration);
    }

    protected override void OnDeath()
    {
        _isRushing = Attacking = false;
        _meshRenderer.Model = DeadBody;
    }
}
