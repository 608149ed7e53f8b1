namespace Drossen;

/// <summary>The construction site, an optional level that is reached by a special exit.</summary>
public sealed class Level5Special : LevelScript
{
    protected override void OnLevelStart() => SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_ConstructionSite);
}
