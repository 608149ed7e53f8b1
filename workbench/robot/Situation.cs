/*
 * Puts into one line of text where the robot is, what it is doing and what may hold it up. Tell
 * gathers named lists from the scene, the level's data and the robot, and joins those that have
 * anything in them. Without a player there is no place to measure from, so only the scene, the
 * level part and the robot's doing are told.
 */
namespace Drossen.Workbench;

/// <summary>What one has to know about a robot that gets no farther, to see why.</summary>
internal static class Situation
{
    private const float AROUND = 60;
    /// <summary>
    /// Enemies are listed from any distance, unlike doors, which stop at AROUND. The dead are
    /// dropped before the ten nearest are taken, so they use up no places.
    /// </summary>
    private const int MOST_ALIVE = 10;

    internal static string Tell(Robot robot)
    {
        string where = $"{Scenes.Current}, {GameData.CurrentLevelPartName}";
        if (PlayerMain.Current is not { } player)
            return $"{where}: {robot.Doing}";
        var place = player.Transform.Position;
        (string Name, IEnumerable<string> What)[] facts =
        [
            ("left of it", GameData.LevelData.Objectives.Select(objective => objective.id).Except(GameData.ObjectivesIds)),
            ("doors", from one in Nearest<Component>(place) where StateOf(one) != null select $"{Name(one)} {StateOf(one)}"),
            ("begun and not ended", Scenes.All<Happening>().Where(happening => happening.IsUnfolding).Select(happening => $"when {happening._cue} of {happening.Object.Name}")),
            ("a way leads to", Rooms(place, isReached: true)),
            ("no way leads to", Rooms(place, isReached: false)),
            ("out of reach", robot.OutOfReach),
            ("keys", Scenes.All<AbstractLootable>().Where(Goals.HoldsKey).Select(lootable => Name(lootable))),
            ("bag", Inventory.Instance.InventoryItems.Select(thing => thing.id)),
            ("alive", Nearest<AbstractEnemy>(place, float.MaxValue).Where(enemy => !enemy.Dead).Take(MOST_ALIVE).Select(enemy => Name(enemy))),
        ];
        // The lists are lazy queries: Any starts one and Join runs it again from the beginning, so
        // they must give the same answer twice and change nothing.
        return $"{where}, at {place:0.0} with {Navigation.EdgeDistance(place):0.0} to the next wall: {robot.Doing}, toward {robot.Goal:0}"
            + string.Concat(facts.Where(fact => fact.What.Any()).Select(fact => $"; {fact.Name}: {string.Join(", ", fact.What)}"));
    }

    private static IEnumerable<T> Nearest<T>(Vector3 place, float within = AROUND) where T : Component => Scenes.All<T>()
        .Where(one => Vector3.Distance(one.Transform.Position, place) < within).OrderBy(one => Vector3.Distance(one.Transform.Position, place));

    /// <summary>
    /// The root is left out where the thing is its own root, or its name would stand there twice.
    /// </summary>
    private static string Name(Component one) => $"{one.Object.Name} at {one.Transform.Position:0}{(one.Object.Root == one.Object ? "" : " in " + one.Object.Root.Name)}";

    /// <summary>Of a door.</summary>
    private static string? StateOf(Component one) => one switch
    {
        Door { IsLocked: true } => "locked",
        Door { Status: Door.State.CLOSED } or TriggeredDoor { _obstacle.Enabled: true } or RemoteOpenDoor { _collider.Enabled: true } => "shut",
        Door or TriggeredDoor or RemoteOpenDoor => "open",
        _ => null,
    };

    /// <summary>Each has one place where a key may lie.</summary>
    private static IEnumerable<string> Rooms(Vector3 place, bool isReached)
    {
        // Only handed over for Way to use; the answer comes from what Way returns.
        List<Vector3> way = [];
        return Scenes.All<KeyItemSpawner>().Where(spot => Navigation.Way(place, spot.Transform.Position, way) == isReached).Select(spot => spot.Object.Root.Name);
    }
}
