namespace Drossen;

/// <summary>The last level. Inspected generators can be connected to the system, and its power at the end decides the ending.</summary>
public sealed class Level9 : LevelScript
{
    internal const int PORT_POWER = 50, ENOUGH_POWER = 100, TOO_MUCH_POWER = 150;
    private const int MIN_PORT = 10, MAX_PORT = 98;
    private const string INSPECTED = "InspectGenerators", POWERED = "PowerUpSSLWSystem";
    /// <summary>Stands between a generator's room and its port in what the run remembers.</summary>
    private const string PORT = " has port ";

    private static readonly List<int> _tmpPortNumbers = [];

    public static ConsoleRootData RootData => Catalogs.ReadConsole("SSLWCenter");
    public static int SslwPower { get; private set; }
    /// <summary>In the order in which the player found them.</summary>
    public static List<string> InspectedGeneratorsPortNumbers { get; private set; } = [];
    /// <summary>The ports of generators that are connected to the system.</summary>
    internal static readonly List<string> DirectedPorts = [];

    private static bool AreEnoughKnown => InspectedGeneratorsPortNumbers.Count * PORT_POWER >= ENOUGH_POWER;

    protected override void OnCreate()
    {
        base.OnCreate();
        ResetPower();
        EventManager.OnConsoleViewActionSuccess.Add(OnConsoleViewActionSuccess);
        EventManager.OnSSLWCountdownEnd.Add(OnSSLWCountdownEnd);
        EventManager.OnDebugTestEndReboot.Add(JumpToReboot);
        EventManager.OnDebugTestEndDestruction.Add(JumpToDestruction);
    }

    protected override void OnLevelStart()
    {
        if (AreEnoughKnown)
            Run(Remember(INSPECTED));
    }

    /// <summary>What an earlier volunteer has inspected keeps its port, which his successors know from the start.</summary>
    internal static void ResetPower()
    {
        SslwPower = 0;
        InspectedGeneratorsPortNumbers = [.. GameData.SaveGameData.knownThings.Where(thing => thing.Contains(PORT)).Select(thing => thing[(thing.IndexOf(PORT) + PORT.Length)..])];
        DirectedPorts.Clear();
        _tmpPortNumbers.Clear();
        _tmpPortNumbers.AddRange(InspectedGeneratorsPortNumbers.Select(port => int.Parse(port[..(port.Length / 2)])));
    }

    internal static void Inspect(string room, string port)
    {
        if (InspectedGeneratorsPortNumbers.Contains(port))
            return;
        InspectedGeneratorsPortNumbers.Add(port);
        GameData.Learn(room + PORT + port);
        if (AreEnoughKnown)
            Objectives.Complete(INSPECTED);
    }

    /// <summary>Two digits, written twice; each generator of the level has its own.</summary>
    public static string GeneratePortNumber(string room)
    {
        if (GameData.SaveGameData.knownThings.Find(thing => thing.StartsWith(room + PORT)) is { } known)
            return known[(room + PORT).Length..];
        int number;
        do
            number = Rng.Range(MIN_PORT, MAX_PORT + 1);
        while (_tmpPortNumbers.Contains(number) && _tmpPortNumbers.Count <= MAX_PORT - MIN_PORT);
        _tmpPortNumbers.Add(number);
        return $"{number}{number}";
    }

    /// <summary>To the system, or back to the generator.</summary>
    internal static void Direct(string port, bool toSystem)
    {
        if (toSystem)
            DirectedPorts.Add(port);
        else
            DirectedPorts.Remove(port);
        SslwPower += toSystem ? PORT_POWER : -PORT_POWER;
    }

    private void OnConsoleViewActionSuccess(string action, string systemId)
    {
        if (action == "dirpower")
            Objectives.Complete(POWERED);
    }

    /// <summary>The final switch was held to the end.</summary>
    private void JumpToReboot() => JumpToEnding(GameData.Ending.REBOOT);
    private void JumpToDestruction() => JumpToEnding(GameData.Ending.DESTRUCTION);

    private void OnSSLWCountdownEnd()
    {
        GameData.SaveGameData.ending = SslwPower == TOO_MUCH_POWER ? GameData.Ending.DESTRUCTION : GameData.Ending.REBOOT;
        Leave();
    }

    protected override void TestBoss()
    {
        SslwPower = ENOUGH_POWER;
        Objectives.Complete(INSPECTED);
        Objectives.Complete(POWERED);
        base.TestBoss();
    }

    private static void JumpToEnding(GameData.Ending ending)
    {
        GameData.SaveGameData.ending = ending;
        EventManager.OnDebugJumpToLevel.Dispatch();
    }
}
