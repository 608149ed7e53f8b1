/*
 * Pairs an achievement's id with whether it is already unlocked.
 */
namespace Drossen;

public sealed class SteamAchievementVO(string id)
{
    public readonly string Id = id;
    public bool Achieved;
}
