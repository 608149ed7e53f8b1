namespace Drossen;

/// The north wing.
public sealed class Level8B : GenericLevel
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_NorthWingBuildingB);
}
