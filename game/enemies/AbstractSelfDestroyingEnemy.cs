namespace Drossen;

/// <summary>Runs to the player and explodes: near him after a visible countdown, or at once when it is killed.</summary>
public abstract class AbstractSelfDestroyingEnemy : AbstractEnemy
{
    private const float HURRY = 1.25f;

    internal float _countdownTriggerDistance;
    internal Fuse _fuse = null!;

    protected abstract float AutoExplodeDuration { get; }

    protected override float Pace => Attacking ? base.Pace * HURRY : base.Pace;

    protected override void OnCreate()
    {
        base.OnCreate();
        _deadBodyDuration = 0;      // nothing is left of it
    }

    public override void Activate()
    {
        base.Activate();
        StartCheckForAttack();
    }

    protected override bool CheckForAttack()
    {
        if (DistanceFromPlayer() > _countdownTriggerDistance)
            return false;
        Attack();
        return true;
    }

    protected virtual void Attack()
    {
        Attacking = true;
        Play("Enemies/kamikaze-drossen-triggered", 2.5f);
        _fuse.Light(AutoExplodeDuration, Die);
    }

    protected override void OnDeath() => _fuse.Snuff();
}
