namespace Drossen;

/// Where the run goes on after a level, if it is not the next of the list. Of several ways from a level the first one counts that is open.
public sealed class LevelWayVO
{
    public string from = "";
    public string to = "";
    /// Asks for what the run has done: nothing where these are left out.
    public bool specialLevelExitTaken;
    public string trainPlatformChoice = "";

    internal bool IsOpen(SaveGameDataVO run) =>
        (!specialLevelExitTaken || run.specialLevelExitTaken) && (trainPlatformChoice == "" || trainPlatformChoice == run.trainPlatformChoice);
}
