namespace Drossen;

/// The state of one attempt at a level. Fields added to `Attempt` are reset by themselves for the next one.
public static partial class GameData
{
    private sealed class Attempt
    {
        internal bool gameOver, hasLeftLevel, prologueComplete, cameraClosingUp;
        internal int sessionScore, totEnemiesLeftInLevel, JUMP_TO_LEVEL = -1;
        internal IInGameOverview? currentOverview;
        internal string? currentLevelPartName, dataDiskFoundId, abilityInProgressId, completedLevelName;
        internal float globalCameraRotationY;
        internal Vector2 groundHeel;
        internal readonly List<string> objectivesIds = [], numericPadCodes = [];
        internal readonly LevelStatsVO levelStats = new();
    }

    private static Attempt _attempt = new();

    public static ref bool gameOver => ref _attempt.gameOver;
    /// The player has used the exit, and the screen fades.
    public static ref bool hasLeftLevel => ref _attempt.hasLeftLevel;
    public static ref bool prologueComplete => ref _attempt.prologueComplete;
    public static ref bool cameraClosingUp => ref _attempt.cameraClosingUp;
    /// The score of the run including this attempt. It is saved when the level is completed.
    public static ref int sessionScore => ref _attempt.sessionScore;
    public static ref IInGameOverview? currentOverview => ref _attempt.currentOverview;
    public static ref string? currentLevelPartName => ref _attempt.currentLevelPartName;
    public static ref string? dataDiskFoundId => ref _attempt.dataDiskFoundId;
    /// The camera's yaw in this level; movement, turrets and the map turn with it.
    public static ref float globalCameraRotationY => ref _attempt.globalCameraRotationY;
    /// On a ship: how far the ground leans, forward and to the side, in degrees.
    public static ref Vector2 groundHeel => ref _attempt.groundHeel;
    public static ref string? abilityInProgressId => ref _attempt.abilityInProgressId;
    /// How many of the enemies that were placed with the level are left.
    public static ref int totEnemiesLeftInLevel => ref _attempt.totEnemiesLeftInLevel;
    public static ref string? completedLevelName => ref _attempt.completedLevelName;
    /// The index of the next level, set by a cheat code; -1 for the usual one.
    public static ref int JUMP_TO_LEVEL => ref _attempt.JUMP_TO_LEVEL;
    public static List<string> objectivesIds => _attempt.objectivesIds;
    /// The codes that the player has read in documents.
    public static List<string> numericPadCodes => _attempt.numericPadCodes;
    public static LevelStatsVO levelStats => _attempt.levelStats;

    /// The attempt is lost or won.
    public static bool IsAttemptOver => gameOver || hasLeftLevel;

    /// A full-screen view is open.
    public static bool gamePaused => currentOverview != null;

    /// The player can't control the volunteer now.
    public static bool IsPlayHeld => gameOver || gamePaused || inBetweenLevels || cameraClosingUp;

    /// Called before each attempt at a level.
    public static void Reset() => _attempt = new() { sessionScore = saveGameData.score };
}
