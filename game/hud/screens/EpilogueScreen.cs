/*
 * Types the epilogue that belongs to the saved ending, then goes on to FinalStatsScreen. The
 * ending also decides the achievement and the music, both set off in OnCreate. Any ending other
 * than REBOOT counts as destruction, in Content as well as in OnCreate, so a new ending needs a
 * branch in both.
 */
namespace Drossen;

/// <summary>What became of it all.</summary>
public sealed class EpilogueScreen : TypedScreen
{
    private const float MUSIC_FADE = 4, MUSIC_VOLUME = 0.4f;

    protected override int MaxLinesPerPage => 20;

    protected override string Content
    {
        get
        {
            var employee = GameData.SaveGameData.employeeData;
            bool isReboot = GameData.SaveGameData.ending == GameData.Ending.REBOOT;
            return (isReboot ? GameData.Locale.endingRebootEpilogue : GameData.Locale.endingDestructionEpilogue)
                .Replace("[DATE]", Misc.ToExtendedDate(GameData.Date, useMonthName: false).Replace(' ', '-'))
                .Replace("[VOLUNTEER]", $"{employee.firstName} {employee.lastName}");
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        NewRun.Reach(nameof(EpilogueScreen));
        bool isReboot = GameData.SaveGameData.ending == GameData.Ending.REBOOT;
        SteamAchievementsManager.Instance.UnlockAchievement(isReboot ? SteamAchievementsManager.Ach_EndingReboot : SteamAchievementsManager.Ach_EndingDestruction);
        // Until the report is signed
        MusicManager.Instance.PlayMusic(MusicManager.MusicReference.BASE, isReboot ? "Ambient/ending-reboot-music" : "Ambient/ending-destruction-music", fadeIn: true, MUSIC_FADE, MUSIC_VOLUME);
    }

    protected override void Leave() => MonitorOverlay.Instance.ShowBlackScreen(() => Scenes.Load("FinalStatsScreen"));
}
