namespace Drossen;

/// The state of one attempt at a level. Fields added to `Attempt` are reset by themselves for the next one.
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
    /// The player has used the exit, and the screen fades.
    public static ref bool HasLeftLevel => ref _attempt.HasLeftLevel;
    public static ref bool PrologueComplete => ref _attempt.PrologueComplete;
    public static ref bool CameraClosingUp => ref _attempt.CameraClosingUp;
    /// The score of the run including this attempt. It is saved when the level is completed.
    public static ref int SessionScore => ref _attempt.SessionScore;
    public static ref IInGameOverview? CurrentOverview => ref _attempt.CurrentOverview;
    public static ref string? CurrentLevelPartName => ref _attempt.CurrentLevelPartName;
    public static ref string? DataDiskFoundId => ref _attempt.DataDiskFoundId;
    /// The camera's yaw in this level; movement, turrets and the map turn with it.
    public static ref float GlobalCameraRotationY => ref _attempt.GlobalCameraRotationY;
    /// On a ship: how far the ground leans, forward and to the side, in degrees.
    public static ref Vector2 GroundHeel => ref _attempt.GroundHeel;
    public static ref string? AbilityInProgressId => ref _attempt.AbilityInProgressId;
    /// How many of the enemies that were placed with the level are left.
    public static ref int TotEnemiesLeftInLevel => ref _attempt.TotEnemiesLeftInLevel;
    public static ref string? CompletedLevelName => ref _attempt.CompletedLevelName;
    /// The index of the next level, set by a cheat code; -1 for the usual one.
    public static ref int JumpToLevel => ref _attempt.JumpToLevel;
    public static List<string> ObjectivesIds => _attempt.ObjectivesIds;
    /// The codes that the player has read in documents.
    public static List<string> NumericPadCodes => _attempt.NumericPadCodes;
    public static LevelStatsVO LevelStats => _attempt.LevelStats;

    /// The attempt is lost or won.
    public static bool IsAttemptOver => GameOver || HasLeftLevel;

    /// A full-screen view is open.
    public static bool GamePaused => CurrentOverview != null;

    /// The player can't control the volunteer now.
    public static bool IsPlayHeld => GameOver || GamePaused || InBetweenLevels || CameraClosingUp;

    /// Called before each attempt at a level.
    public static void Reset() => _attempt = new() { SessionScore = SaveGameData.score };
}
