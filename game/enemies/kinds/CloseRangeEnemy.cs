namespace Drossen;

/// <summary>A patient of the laboratories: slow, without any special attack.</summary>
public sealed class CloseRangeEnemy : AbstractCloseRangeEnemy
{
    protected override float CheckForAttackInterval => 0.5f;

    protected override void OnCreate()
    {
        base.OnCreate();
        _agent.TurnsBody = false;
    }

    protected override void Live()
    {
        base.Live();
        TurnToPlayer();
    }

    protected override void Attack()
    {
        _animator.Trigger("attack");
        DrawBreath();
    }
}
