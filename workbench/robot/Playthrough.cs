namespace Drossen.Workbench;

/// <summary>The robot plays the real game from its first screen on, as fast as the machine can.</summary>
internal sealed class Playthrough(int seed, bool isNew = false)
{
    private const float FRAME = 1 / 60f;

    internal Robot Robot { get; } = new(isNew: isNew);
    /// <summary>Seconds of play.</summary>
    internal float Played { get; private set; }
    internal event Action? AfterFrame;

    /// <summary>As a volunteer who is sent there first.</summary>
    internal void BeginIn(string level) => AfterFrame += () =>
    {
        if (GameData.SaveGameData?.level == 0 && Scenes.Current == "StoryScreen")
            GoTo(level);
    };

    private static void GoTo(string level)
    {
        int index = GameData.LevelsListData.levelsList.IndexOf(level);
        if (index < 0)
            throw new ArgumentException($"There is no level {level}.");
        GameData.SaveGameData.level = index;
        Catalogs.LoadLevel(index);
        SaveManager.EnlistVolunteer(modelKnown: true);
        Scenes.Load("PreLevelScreen");
    }

    /// <summary>What went wrong; nothing when the robot got to that scene, or to the end of its time where none is asked for.</summary>
    internal string? Run(string? until, float seconds)
    {
        Rng.Seed(seed);
        Scenes.Load("SplashScreen");
        using var referee = new Referee();
        for (; Played < seconds; Played += FRAME)
        {
            Robot.Act(FRAME);
            Loop.Frame(FRAME);
            AfterFrame?.Invoke();
            referee.Look(Robot, FRAME);
            if (referee.Fault != null || Scenes.Current == until)
                return referee.Fault;
        }
        return until == null ? null : $"It did not get to {until}, but was in {Scenes.Current}: {Robot.Doing}";
    }
}
