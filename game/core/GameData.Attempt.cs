namespace Drossen;

/// One attempt at a level. The next gets a new one: whatever is added here begins anew by itself.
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
    /// He is on the way out, and the screen goes black.
    public static ref bool hasLeftLevel => ref _attempt.hasLeftLevel;
    public static ref bool prologueComplete => ref _attempt.prologueComplete;
    public static ref bool cameraClosingUp => ref _attempt.cameraClosingUp;
    /// With that of the levels before; the run gets it when the level is completed.
    public static ref int sessionScore => ref _attempt.sessionScore;
    public static ref IInGameOverview? currentOverview => ref _attempt.currentOverview;
    public static ref string? currentLevelPartName => ref _attempt.currentLevelPartName;
    public static ref string? dataDiskFoundId => ref _attempt.dataDiskFoundId;
    /// The camera's yaw in this level; movement, turrets and the map turn with it.
    public static ref float globalCameraRotationY => ref _attempt.globalCameraRotationY;
    /// On a ship: how far the ground leans, forward and to the side, in degrees.
    public static ref Vector2 groundHeel => ref _attempt.groundHeel;
    public static ref string? abilityInProgressId => ref _attempt.abilityInProgressId;
    /// Of those that its builder has set down.
    public static ref int totEnemiesLeftInLevel => ref _attempt.totEnemiesLeftInLevel;
    public static ref string? completedLevelName => ref _attempt.completedLevelName;
    /// Where a typed code leads after this one; -1 is the usual way.
    public static ref int JUMP_TO_LEVEL => ref _attempt.JUMP_TO_LEVEL;
    public static List<string> objectivesIds => _attempt.objectivesIds;
    /// Of the documents that he has found.
    public static List<string> numericPadCodes => _attempt.numericPadCodes;
    public static LevelStatsVO levelStats => _attempt.levelStats;

    /// Lost or won, never both.
    public static bool IsAttemptOver => gameOver || hasLeftLevel;

    /// A full-screen view is open.
    public static bool gamePaused => currentOverview != null;

    /// Nobody steers the player now.
    public static bool IsPlayHeld => gameOver || gamePaused || inBetweenLevels || cameraClosingUp;

    /// For each attempt at a level.
    public static void Reset() => _attempt = new() { sessionScore = saveGameData.score };
}
