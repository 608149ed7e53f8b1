namespace Drossen;

/// <summary>The state of one attempt at a level. Fields added to `Attempt` are reset by themselves for the next one.</summary>
public static partial class GameData
{
    private sealed class Attempt
    {
        internal bool GameOver, HasLeftLevel, PrologueComplete, CameraClosingUp;
        internal int SessionScore, TotEnemiesLeftInLevel, JumpToLevel = -1;
        internal IInGameOverview? CurrentOverview;
        internal string? CurrentLevelPartName, DataDiskFoundId, AbilityInProgressId, CompletedLevelName;
        internal float GlobalCameraRotationY;
        internal Vector2 GroundHeel;
        internal readonly List<string> ObjectivesIds = [], NumericPadCodes = [];
        internal readonly LevelStatsVO LevelStats = new();
    }

    private static Attempt _attempt = new();

    public static ref bool GameOver => ref _attempt.GameOver;
    /// <summary>The player has used the exit, and the screen fades.</summary>
    public static ref bool HasLeftLevel => ref _attempt.HasLeftLevel;
    public static ref bool PrologueComplete => ref _attempt.PrologueComplete;
    public static ref bool CameraClosingUp => ref _attempt.CameraClosingUp;
    /// <summary>The score of the run including this attempt. It is saved when the level is completed.</summary>
    public static ref int SessionScore => ref _attempt.SessionScore;
    public static ref IInGameOverview? CurrentOverview => ref _attempt.CurrentOverview;
    public static ref string? CurrentLevelPartName => ref _attempt.CurrentLevelPartName;
    public static ref string? DataDiskFoundId => ref _attempt.DataDiskFoundId;
    /// <summary>The camera's yaw in this level; movement, turrets and the map turn with it.</summary>
    public static ref float GlobalCameraRotationY => ref _attempt.GlobalCameraRotationY;
    /// <summary>On a ship: how far the ground leans, forward and to the side, in degrees.</summary>
    public static ref Vector2 GroundHeel => ref _attempt.GroundHeel;
    public static ref string? AbilityInProgressId => ref _attempt.AbilityInProgressId;
    /// <summary>How many of the enemies that were placed with the level are left.</summary>
    public static ref int TotEnemiesLeftInLevel => ref _attempt.TotEnemiesLeftInLevel;
    public static ref string? CompletedLevelName => ref _attempt.CompletedLevelName;
    /// <summary>The index of the next level, set by a cheat code; -1 for the usual one.</summary>
    public static ref int JumpToLevel => ref _attempt.JumpToLevel;
    public static List<string> ObjectivesIds => _attempt.ObjectivesIds;
    /// <summary>The codes that the player has read in documents.</summary>
    public static List<string> NumericPadCodes => _attempt.NumericPadCodes;
    public static LevelStatsVO LevelStats => _attempt.LevelStats;

    /// <summary>The attempt is lost or won.</summary>
    public static bool IsAttemptOver => GameOver || HasLeftLevel;

    /// <summary>A full-screen view is open.</summary>
    public static bool GamePaused => CurrentOverview != null;

    /// <summary>The player can't control the volunteer now.</summary>
    public static bool IsPlayHeld => GameOver || GamePaused || InBetweenLevels || CameraClosingUp;

    /// <summary>Called before each attempt at a level.</summary>
    public static void Reset() => _attempt = new() { SessionScore = SaveGameData.score };
}
