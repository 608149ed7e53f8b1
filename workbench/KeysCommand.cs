/*
 * Builds the level through a LevelTest scene, puts the two locked switches into random parts once
 * the builder is done, and lets the game run for two seconds. Then Tell compares the part of each
 * switch with the part where its key came to lie. The exit code is the number of pairs that are
 * wrong, so 0 means that both are right.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>A level for trying keys: two switches stand in it, and each one's key must lie half as deep.</summary>
internal static class KeysCommand
{
    private const string LEVEL = "Level0";
    private static readonly (string Switch, string Key)[] _pairs =
        [("TransportCenterSwitchRedKey", "transportCenterRedKey"), ("TransportCenterSwitchBlueKey", "transportCenterBlueKey")];

    [Command("keys", "[seed=1]")]
    internal static int Run(Arguments arguments)
    {
        Rng.Seed((int)arguments.Number("seed", 1));
        LevelStage.Prepare(LEVEL);
        Scenes.Register(nameof(LevelTest), Build);
        Scenes.Load(nameof(LevelTest));
        Studio.Play(2);
        return _pairs.Count(pair => !Tell(pair.Switch, pair.Key));
    }

    private static void Build()
    {
        var builder = LevelScenes.AddBuilder(LEVEL);
        builder.Object.Add<LevelTest>()._levelBuilder = builder;
        // The switches need parts to stand in, so they wait until the builder is done.
        builder.OnDone.Add(PlaceSwitches);
    }

    private static void PlaceSwitches()
    {
        // Secret parts are left out. The draws are independent, so both switches may land in one
        // part.
        var parts = Scenes.All<LevelPart>().FindAll(part => part.Get<SecretLevelPart>() == null);
        foreach (var (name, key) in _pairs)
        {
            var made = Templates.Create("Objects/Misc/KeySwitch", Rng.Pick(parts).Object.Child("Misc/PreviousDeadPlayerTransform"))!;
            made.Name = name;
            var locked = made.Get<SwitchWithKeyItem>()!;
            (locked._keyItemId, locked._keyLiesHalfway) = (key, true);
        }
    }

    private static bool Tell(string name, string key)
    {
        int place = Scenes.Find(name)!.Root.Get<LevelPart>()!.IndexInCombination;
        // Traces the key to its part: the item's lootable first, then the spawner at exactly the
        // same place, then that spawner's root. If no lootable has the key, nothing matches, found
        // stays null and the pair counts as wrong.
        var at = Scenes.All<AbstractLootable>().Find(lootable => lootable._items.Exists(item => item.id == key))?.Transform.Position;
        int? found = Scenes.All<KeyItemSpawner>().Find(spawner => spawner.Transform.Position == at)?.Object.Root.Get<LevelPart>()!.IndexInCombination;
        Console.WriteLine($"{name} stands in part {place}, {key} lies in {found?.ToString() ?? "none"}");
        // Whole numbers, rounded down: a switch in part 7 wants its key in part 3.
        return found == place / 2;
    }
}
