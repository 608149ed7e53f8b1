namespace Drossen;

/// <summary>A row of `ways` in `Levels.json`: leads from a level to another one than the next of the list. The first row whose conditions hold counts.</summary>
public sealed class LevelWayVO
{
    public string from = "";
    public string to = "";
    /// <summary>Conditions on the run. Those that are left out always hold.</summary>
    public bool specialLevelExitTaken;
    public string trainPlatformChoice = "";

    internal bool IsOpen(SaveGameDataVO run) =>
        (!specialLevelExitTaken || run.specialLevelExitTaken) && (trainPlatformChoice == "" || trainPlatformChoice == run.trainPlatformChoice);
}
