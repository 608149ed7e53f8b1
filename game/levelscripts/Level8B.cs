namespace Drossen;

/// The north wing, where guests are expected.
public sealed class Level8B : GenericLevel
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_NorthWingBuildingB);
}
