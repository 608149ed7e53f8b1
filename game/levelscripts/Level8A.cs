namespace Drossen;

/// The caves.
public sealed class Level8A : LevelScript
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_Caves);
}
