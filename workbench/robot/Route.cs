namespace Drossen.Workbench;

/// <summary>Which way the robot takes where the game has several.</summary>
internal sealed class Route
{
    /// <summary>How loud the last level's system is to speak: 100 or 150.</summary>
    internal int Power = Level9.ENOUGH_POWER;
    /// <summary>The train's: A or B.</summary>
    internal string Platform = "A";
    /// <summary>Through the reactor.</summary>
    internal bool IsSpecial = true;

    internal bool LeavesBy(AbstractInteractable thing) => thing switch
    {
        TrainPlatformExit platform => platform._platformId == Platform || Scenes.All<TrainPlatformExit>().Count == 1,
        Level5SpecialExit => IsSpecial,
        Exit => !IsSpecial || Scenes.First<Level5SpecialExit>() == null,
        _ => false,
    };
}
