namespace Drossen;

/// <summary>The explosion of barrels, grenades, mines and rockets. It hurts its owner too.</summary>
public sealed class Explosion : Blast
{
    private const float DRAWN_RADIUS = 12;

    private bool _stopsAtWalls, _isAnnounced;
    private float _playersShare;

    /// <param name="stopsAtWalls">Walls protect those behind them.</param>
    /// <param name="playersShare">The share of the damage that the player takes; all others take twice the damage.</param>
    /// <param name="isAnnounced">There was a warning: see `Blow.IsHard`.</param>
    public void Init(Vector3 position, SceneObject owner, int maxDamage, float radius, bool contributeToAccuracy, bool stopsAtWalls = false, float playersShare = 1, bool isAnnounced = false)
    {
        (_stopsAtWalls, _playersShare, _isAnnounced) = (stopsAtWalls, playersShare, isAnnounced);
        Transform.LocalScale = new(radius / DRAWN_RADIUS);
        Burst(position, owner, maxDamage, radius, contributeToAccuracy);
    }

    protected override bool IsAnnounced => _isAnnounced;

    protected override bool IsSpared(SceneObject victim) => Share(victim) == 0 || _stopsAtWalls && Walls.Shelter(victim, Transform.Position);

    protected override float Share(SceneObject victim) => victim.Layer == Layers.Number("Player") ? _playersShare : 2;

    protected override void OnHit(IKillable victim)
    {
        if (victim is ShootingEnemyWithWeapon { _weaponId: "RocketLauncher" } && victim.Object == _owner)
            Run(CheckIfOwnerSelfKilled(victim));
    }

    private static IEnumerator<Wait> CheckIfOwnerSelfKilled(IKillable victim)
    {
        yield return Wait.Frame;
        if (victim.Life <= 0)
            SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_RocketSelfKill);
    }
}
