/*
 * Completes the train objective once the console reports a successful reset of the right system.
 * OnCreate subscribes to the console event, and the handler records the system's id before it
 * completes the objective. TestBoss completes the same objective without the console and doesn't
 * record the id.
 */
namespace Drossen;

/// <summary>The transport centre.</summary>
public sealed class Level6 : LevelScript
{
    /// <summary>The system that has to be reset at the terminal.</summary>
    internal const string GPS = "kq-617-25";

    public static ConsoleRootData RootData => Catalogs.ReadConsole("TransportCenter");

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnConsoleViewActionSuccess.Add(OnConsoleViewActionSuccess);
    }

    private void OnConsoleViewActionSuccess(string action, string systemId)
    {
        // The event also reports other actions and systems, so both values have to match.
        if (action != "reset" || systemId != GPS)
            return;
        GameData.Learn(GPS);
        Objectives.Complete("ResetTrainGPS");
    }

    protected override void TestBoss()
    {
        Objectives.Complete("ResetTrainGPS");
        Objectives.Complete("RestorePowerPlatformAorB");
        // Level6EndPart listens to this and unblocks train A; train B stays without power.
        EventManager.OnPlatformAPowerRestored.Dispatch();
        base.TestBoss();
    }

    private protected override void UnlockOwnAchievements()
    {
        if (SteamAchievementsManager.Instance.Valid_Ach_NoSpecialMask)
            Unlock(SteamAchievementsManager.Ach_NoSpecialMask);
    }
}
