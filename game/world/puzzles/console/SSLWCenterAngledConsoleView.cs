/*
 * Adds the commands "dirpower" and "undirpower" to a console over the directory tree of Level9.
 * Execute takes these two and leaves other commands to the base; DirPower and UndirPower check the
 * port, and Change applies it and answers with the new power. The ports and the power are held by
 * Level9, which SSLWCenterAngledSimpleConsoleView reads and changes too, so neither view keeps a
 * copy of its own.
 */
namespace Drossen;

/// <summary>Directs the power of the generators that were inspected, and takes it back.</summary>
public sealed class SSLWCenterAngledConsoleView : ConsoleView
{
    private const string MONITOR = "sslw-power-monitor", DIRECT = "dirpower", UNDIRECT = "undirpower";

    private static SSLWCenterAngledConsoleView? _instance;
    internal Label _portNumbers = null!;
    private ConsoleFileData _sslwPowerMonitorFileData = null!;

    public static SSLWCenterAngledConsoleView Instance => Single.Of(ref _instance, "UI/SSLWCenterAngledConsoleView");

    private static Locale Texts => GameData.Locale;

    protected override ConsoleRootData RootData { get; } = Level9.RootData;
    private protected override string[] OwnCommands => [DIRECT, UNDIRECT];

    protected override void OnCreate()
    {
        // If no file carries the action, an empty one stands in, so that Change and PowerStatus
        // have an object to read from.
        _sslwPowerMonitorFileData = FindMonitor(RootData.rootData) ?? new();
        base.OnCreate();
    }

    /// <summary>
    /// Looks through the directory's own files first, then goes down into each subdirectory in
    /// order. Select is lazy, so the search ends at the first file found; null means that the whole
    /// branch has none.
    /// </summary>
    private static ConsoleFileData? FindMonitor(ConsoleDirectoryData directory) =>
        directory.files.Find(file => file.action == DIRECT) ?? directory.directories.Select(FindMonitor).FirstOrDefault(found => found != null);

    protected override void OnOpen()
    {
        base.OnOpen();
        // Written anew at each opening, so that the list matches what Level9 holds at that time.
        _portNumbers.Text = $"{Texts.generatorPortNumbers}:\n{string.Join('\n', Level9.InspectedGeneratorsPortNumbers)}";
    }

    private protected override void Execute(string command, string argument)
    {
        if (command == DIRECT)
            DirPower(argument);
        else if (command == UNDIRECT)
            UndirPower(argument);
        else
            base.Execute(command, argument);
    }

    private void DirPower(string port)
    {
        // The order matters: a port that was not inspected gets the "invalid" answer before anyone
        // asks whether it is directed. Only a port that passes both checks reaches Change, so this
        // command does not direct one twice.
        if (!Level9.InspectedGeneratorsPortNumbers.Contains(port))
            Answer(Texts.consoleViewDirPowerInvalidPort.Replace("{COMMAND}", DIRECT).Replace("{PORT_NUMBER}", port));
        else if (Level9.DirectedPorts.Contains(port))
            Answer(Texts.sslwPowerAlreadyDirectedFromPort.Replace("{PORT}", port));
        else
            Change(port, toSystem: true, $"DIRECTING POWER FROM PORT {port} TO SSLW SYSTEM");
    }

    private void UndirPower(string port)
    {
        if (!Level9.InspectedGeneratorsPortNumbers.Contains(port))
            Answer(Texts.consoleViewUndirPowerInvalidPort.Replace("{COMMAND}", UNDIRECT).Replace("{PORT_NUMBER}", port));
        else if (!Level9.DirectedPorts.Contains(port))
            Answer(Texts.sslwPowerIsNotDirectedFromPort.Replace("{PORT}", port));
        else
            Change(port, toSystem: false, $"DIRECTING POWER BACK TO PORT {port}");
    }

    private void Change(string port, bool toSystem, string title)
    {
        // Level9 changes at once, before the work is shown. The callback only answers, and it
        // reads PowerStatus when it runs, so it tells the power of that moment.
        Level9.Direct(port, toSystem);
        Work(title, _sslwPowerMonitorFileData.actionProgressInfo, () => Answer(PowerStatus));
    }

    /// <summary>
    /// Compares the total with three exact values; any other total gets the text for no power. The
    /// two states below ENOUGH_POWER also append the monitor's preActionInfo.
    /// </summary>
    private IEnumerable<string> PowerStatus => Level9.SslwPower switch
    {
        Level9.TOO_MUCH_POWER => [Texts.sslwPower150],
        Level9.ENOUGH_POWER => [Texts.sslwPower100],
        Level9.PORT_POWER => [Texts.sslwPower50, .. _sslwPowerMonitorFileData.preActionInfo],
        _ => [Texts.sslwPower0, .. _sslwPowerMonitorFileData.preActionInfo],
    };

    /// <summary>This system can be asked from any directory.</summary>
    private protected override void GetStatus(string systemName)
    {
        if (systemName == MONITOR)
            Answer(PowerStatus);
        else
            base.GetStatus(systemName);
    }

    protected override void OnClosed()
    {
        // Judged by the power at closing, not command by command: a port that was directed and
        // then taken back adds no entry if the rest is not enough.
        if (Level9.SslwPower >= Level9.ENOUGH_POWER)
            _actionsSucceded[DIRECT] = $"{Level9.SslwPower}";
        base.OnClosed();
    }
}
