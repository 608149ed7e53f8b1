namespace Drossen;

public sealed class SteamAchievementVO(string id)
{
    public readonly string id = id;
    public bool achieved;
}
