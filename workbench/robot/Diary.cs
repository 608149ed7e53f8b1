/*
 * Listens to game events and sums up what a robot suffers, kills and collects. The constructor
 * subscribes the handlers and Dispose takes the same ones away, while Close prints the sums and
 * sets them to zero without unsubscribing. One diary can therefore cover several scenes, with a
 * Close after each and a Dispose at the end.
 */
namespace Drossen.Workbench;

/// <summary>What each level did to the robot, for those who balance them.</summary>
internal sealed class Diary : IDisposable
{
    private readonly Robot _robot;
    private readonly Dictionary<string, float> _hurt = [];
    private readonly HashSet<string> _rooms = [];
    private int _kills, _cash;

    internal Diary(Robot robot)
    {
        _robot = robot;
        EventManager.OnPlayerDamaged.Add(OnPlayerDamaged);
        EventManager.OnEnemyKilled.Add(OnEnemyKilled);
        EventManager.OnBossTrigger.Add(OnBossTrigger);
        EventManager.OnCashCollected.Add(OnCashCollected);
        EventManager.OnCurrentLevelPartNameUpdated.Add(OnCurrentLevelPartNameUpdated);
    }

    /// <summary>
    /// Has to mirror the constructor: a handler left behind would go on counting or printing beside
    /// those of the next diary.
    /// </summary>
    public void Dispose()
    {
        EventManager.OnPlayerDamaged.Remove(OnPlayerDamaged);
        EventManager.OnEnemyKilled.Remove(OnEnemyKilled);
        EventManager.OnBossTrigger.Remove(OnBossTrigger);
        EventManager.OnCashCollected.Remove(OnCashCollected);
        EventManager.OnCurrentLevelPartNameUpdated.Remove(OnCurrentLevelPartNameUpdated);
    }

    private void OnEnemyKilled(SceneObject enemy) => _kills++;
    private void OnCashCollected(int cash) => _cash += cash;
    /// <summary>
    /// A set, so a room entered twice counts once.
    /// </summary>
    private void OnCurrentLevelPartNameUpdated() => _rooms.Add(GameData.CurrentLevelPartName!);

    private static void OnBossTrigger(AbstractBoss boss, Vector3 cameraOffset, float fov, bool purgeOtherEnemies) => Console.WriteLine($"          meets {boss.Object.Name} with {Means()}");

    private static string Means() =>
        PlayerMain.Current is { } player ? $"{player.Life} life, {player.Armor} armor, {player.PrimaryWeapon?.Ammo ?? 0} rounds for {player.PrimaryWeapon?.Id}" : "";

    /// <summary>
    /// Damage is booked under what the robot is doing at that moment: 10 and then 5 during the same
    /// activity make 15. The death line is written here because the fatal hit passes through too.
    /// </summary>
    private void OnPlayerDamaged(float lost)
    {
        _hurt[_robot.Doing] = _hurt.GetValueOrDefault(_robot.Doing) + lost;
        if (PlayerMain.Current is { Life: <= 0 })
            Console.WriteLine($"          dies in {GameData.CurrentLevelPartName}, which {_robot.Doing}; {Means()}");
    }

    /// <summary>At the end of a scene.</summary>
    internal void Close()
    {
        // Without a room there is nothing to print, but the sums are cleared all the same.
        if (_rooms.Count > 0)
            Console.WriteLine($"""
                          {_rooms.Count} rooms, {_kills} killed, {_cash} cash
                          hurt: {string.Join(", ", _hurt.OrderByDescending(hurt => hurt.Value).Select(hurt => $"{hurt.Value} {hurt.Key}"))}
                          has: {string.Join(", ", Inventory.Instance.InventoryItems.Select(thing => $"{thing.amount} {thing.id}"))}
                """);
        _hurt.Clear();
        _rooms.Clear();
        _kills = _cash = 0;
    }
}
