namespace Drossen;

/// What became of it all.
public sealed class EpilogueScreen : TypedScreen
{
    protected override int MaxLinesPerPage => 20;

    protected override string Content
    {
        get
        {
            var employee = GameData.saveGameData.employeeData;
            bool isReboot = GameData.saveGameData.ending == GameData.ENDING.REBOOT;
            return (isReboot ? GameData.locale.endingRebootEpilogue : GameData.locale.endingDestructionEpilogue)
                .Replace("[DATE]", Misc.ToExtendedDate(GameData.date, useMonthName: false).Replace(' ', '-'))
                .Replace("[VOLUNTEER]", $"{employee.firstName} {employee.lastName}");
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        NewRun.Reach(nameof(EpilogueScreen));
        SteamAchievementsManager.Instance.UnlockAchievement(
            GameData.saveGameData.ending == GameData.ENDING.REBOOT ? SteamAchievementsManager.Ach_EndingReboot : SteamAchievementsManager.Ach_EndingDestruction);
    }

    protected override void Leave() => MonitorOverlay.Instance.ShowBlackScreen(() => Scenes.Load("FinalStatsScreen"));
}
