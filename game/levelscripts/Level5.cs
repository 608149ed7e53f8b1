/*
 * Unlocks one achievement at level start, with no further condition.
 */
namespace Drossen;

/// <summary>The reactor.</summary>
public sealed class Level5 : LevelScript
{
    protected override void OnLevelStart() => SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_OtherSide);
}
