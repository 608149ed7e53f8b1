/*
 * Behaves as GenericLevel does, with an achievement of its own.
 */
namespace Drossen;

/// <summary>The north wing.</summary>
public sealed class Level8B : GenericLevel
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_NorthWingBuildingB);
}
