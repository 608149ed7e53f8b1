namespace Drossen;

/// Small, and never alone.
public sealed class MiniSpiderEnemy : AbstractCloseRangeEnemy
{
    protected override float BeingHitDuration => 1;
    protected override bool RestsAfterBlow => true;

    protected override void Attack() => _animator.Trigger("meleeAttack");

    protected override void OnAttackClimax()
    {
        Strike(Transform.Position);
        Misc.CreateDebris(_attackCenter.Transform.Position, 5, 1);
        Shake(0.25f);
    }

    protected override void OnStep() => Play("Enemies/mini-spider-step");

    public override void Die()
    {
        base.Die();
        SteamAchievementsManager.Instance.IncreaseStat(SteamAchievementsManager.Stat_MiniSpidersKills, 1);
        GameData.IncrementCompendiumProgress("CompendiumMiniSpider");
    }
}
