/*
 * Adds the command "reset" to a console over the directory tree of Level6. Execute hands it to
 * Reset, which finds the system in the current directory, runs the work and then records the
 * success in _actionsSucceded. If the GPS is already known, OnBooted prepares the command with its
 * id.
 */
namespace Drossen;

/// <summary>Its "reset" makes a system of the directory forget. The level learns of it when the view closes.</summary>
public sealed class TransportCenterConsoleView : ConsoleView
{
    private static TransportCenterConsoleView? _instance;

    public static TransportCenterConsoleView Instance => Single.Of(ref _instance, "UI/TransportCenterConsoleView");

    protected override ConsoleRootData RootData { get; } = Level6.RootData;
    private protected override string[] OwnCommands => ["reset"];

    private protected override void OnBooted()
    {
        if (GameData.Knows(Level6.GPS))
            Prepare("reset", Level6.GPS);
    }

    private protected override void Execute(string command, string argument)
    {
        if (command == "reset")
            Reset(argument);
        else
            base.Execute(command, argument);
    }

    private void Reset(string systemId)
    {
        // The id alone is not enough: the file must lie in the current directory, be a SYSTEM and
        // have "reset" as its action. Otherwise the answer is the same as for an id that does not
        // exist.
        if (CurrentDirectory.files.Find(file => file.id == systemId && file.Is(ConsoleFileData.FileType.SYSTEM) && file.action == "reset") is not { } system)
            Answer(GameData.Locale.consoleViewResetInvalidId.Replace("{COMMAND}", "reset").Replace("{SYSTEM_ID}", systemId));
        else if (system.actionSuccess)
            Answer(system.postActionStatus);
        else
            Work($"SYSTEM {system.id} RESET IN PROGRESS", system.actionProgressInfo, () =>
            {
                // Set in the callback and not before Work, so that a reset that has merely begun
                // does not count as done.
                Answer(system.postActionStatus);
                system.actionSuccess = true;
                _actionsSucceded["reset"] = systemId;
            });
    }
}
