/*
 * Supplies the one achievement that this level adds to LevelScript.
 */
namespace Drossen;

/// <summary>The caves.</summary>
public sealed class Level8A : LevelScript
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_Caves);
}
