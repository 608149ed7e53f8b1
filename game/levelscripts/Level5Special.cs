namespace Drossen;

/// The construction site, which not everybody finds.
public sealed class Level5Special : LevelScript
{
    protected override void OnLevelStart() => SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_ConstructionSite);
}
