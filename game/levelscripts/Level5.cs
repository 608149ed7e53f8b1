namespace Drossen;

/// The reactor.
public sealed class Level5 : LevelScript
{
    protected override void OnLevelStart() => SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_OtherSide);
}
