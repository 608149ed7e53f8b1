namespace Drossen;

/// The reactor. Its second battery lies in the level by itself.
public sealed class Level5 : LevelScript
{
    protected override void OnLevelStart()
    {
        SpawnKey("ReactorRoomSwitch", "reactorRoomBattery0");
        SteamAchievementsManager.Instance.UnlockAchievement(SteamAchievementsManager.Ach_OtherSide);
    }
}
