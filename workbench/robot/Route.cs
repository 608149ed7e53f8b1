namespace Drossen.Workbench;

/// Which way the robot takes where the game has several.
internal sealed class Route
{
    /// How loud the last level's system is to speak: 100 or 150.
    internal int Power = Level9.ENOUGH_POWER;
    /// The train's: A or B.
    internal string Platform = "A";
    /// Through the reactor.
    internal bool IsSpecial = true;

    internal bool LeavesBy(AbstractInteractable thing) => thing switch
    {
        TrainPlatformExit platform => platform._platformId == Platform || Scenes.All<TrainPlatformExit>().Count == 1,
        Level5SpecialExit => IsSpecial,
        Exit => !IsSpecial || Scenes.First<Level5SpecialExit>() == null,
        _ => false,
    };
}
