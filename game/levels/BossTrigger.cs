namespace Drossen;

/// <summary>Begins the fight when the player walks in.</summary>
public sealed class BossTrigger : Component
{
    internal AbstractBoss _boss = null!;

    protected override void OnTriggerEnter(Collider other)
    {
        if (!DoorsLockTrigger.IsPlayer(other))
            return;
        _boss.Trigger();
        Object.Destroy();
    }
}
