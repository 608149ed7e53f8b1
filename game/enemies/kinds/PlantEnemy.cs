/*
 * Turns on the spot and chooses between a blow at close range and an area attack on the player's
 * position. AreaAttack triggers the clip, AreaAttackClimax orders the falling slab, and
 * AreaAttackEnd frees it for the next attack and starts the rest. While the slab is coming, the
 * Pull coroutine keeps a line drawn to it.
 */
namespace Drossen;

/// <summary>A rooted plant. It lashes all round it when the player is near, and lets pieces of the ceiling fall on him.</summary>
public sealed class PlantEnemy : AbstractStrikingEnemy
{
    private const float TURN = 0.15f, DEAD_TENTACLES_SPEED = 0.2f;

    internal float _maxAreaAttackDistance, _areaAttackCooldownDuration;
    internal Animator? _tentaclesAnimator;
    /// <summary>A line from the plant to the place where the ceiling will fall, so that the player sees what causes it.</summary>
    internal Line _pull = null!;
    private Countdown _areaRest;

    protected override void OnEnable()
    {
        base.OnEnable();
        SetTentaclesSpeed(1);
        _pull.Enabled = false;
    }

    private void SetTentaclesSpeed(float speed)
    {
        // The tentacles are optional, so a plant without them is left alone.
        if (_tentaclesAnimator != null)
            _tentaclesAnimator.Speed = speed;
    }

    public override void Activate()
    {
        // A rest left over from earlier must not hold back the first area attack.
        _areaRest.Clear();
        base.Activate();
        Play("Enemies/plant-activated", 2);
    }

    protected override void Live()
    {
        base.Live();
        if (Activated)
            TurnToPlayer(TURN);
    }

    protected override bool CheckForAttack()
    {
        float distance = DistanceFromPlayer();
        if (Attacking)
            return false;
        if (CanStrike(distance))
            MeleeAttack();
        else if (CanGetDamage && distance <= _maxAreaAttackDistance && !_areaRest.IsRunning && IsPlayerInSight(_maxAreaAttackDistance))
            AreaAttack();
        // Returns false even after starting an attack; Attacking and _areaRest do the holding
        // back.
        return false;
    }

    private void AreaAttack()
    {
        Attacking = true;
        _animator.Trigger("areaAttack");
        DrawBreath();
        Play("Enemies/plant-area-attack", 2, Rng.Range(0.8f, 1));
    }

    private void AreaAttackClimax()
    {
        // The place is where the player stands at this moment. If no strike comes back, no line is
        // drawn.
        if (WarnedStrike.At(Player.Transform.Position, "PlantFallingObject", this) is { } slab)
            Run(Pull(slab));
    }

    private IEnumerator<Wait> Pull(WarnedStrike slab)
    {
        // The points are rebuilt each frame, so the line follows the slab as it moves, and it is
        // hidden once the slab is no longer coming.
        for (_pull.Enabled = true; slab.IsComing;)
        {
            _pull.Points.Clear();
            _pull.Points.Add(_attackCenter.Transform.Position);
            _pull.Points.Add(slab.Transform.Position);
            yield return Wait.Frame;
        }
        _pull.Enabled = false;
    }

    private void AreaAttackEnd()
    {
        Attacking = false;
        _areaRest.Start(_areaAttackCooldownDuration);
    }

    protected internal override void Step() => Play("Enemies/bloated-zombie-step", 1.35f);

    protected override void OnDeath()
    {
        // AreaAttackEnd and Pull may not get to do this once it is dead.
        Attacking = _pull.Enabled = false;
        SetTentaclesSpeed(DEAD_TENTACLES_SPEED);
    }
}
