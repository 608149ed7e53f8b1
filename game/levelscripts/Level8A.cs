namespace Drossen;

/// The caves where the machines drill.
public sealed class Level8A : LevelScript
{
    private protected override void UnlockOwnAchievements() => Unlock(SteamAchievementsManager.Ach_Caves);
}
