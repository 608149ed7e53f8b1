/*
 * Opens one level part as a whole scene and then fills it, in two steps that must keep their
 * order. Open prepares the level data and loads the scene; Begin starts the stage, builds the
 * navigation and spawns enemies from that data. Between the two a caller can still change game
 * data.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>One part alone, as if its level had begun there.</summary>
internal static class PartStage
{
    internal static void Open(Room room)
    {
        LevelStage.Prepare(room.IsShared ? "Level0" : room.Level);
        var closings = Levels.Find(GameData.LevelData.id)!.Closings;
        Scenes.Register("Part", () =>
        {
            var part = Templates.Create<LevelPart>(room.Path)!;
            part.Object.Name = room.Name;
            // Closings are dealt out in turn: 2 closings over 5 anchors go 0, 1, 0, 1, 0. An empty
            // list skips the loop, and with it a remainder by zero.
            for (int i = 0; i < part.Anchors.Count && closings.Count > 0; i++)
                LevelBuilder.Close(part.Anchors[i], "Objects/Misc/" + closings[i % closings.Count]);
        });
        Scenes.Load("Part");
        Loop.Frame(1 / 60f);
    }

    /// <summary>The volunteer stands in its middle, and those who wait there do.</summary>
    internal static void Begin(Room room)
    {
        LevelStage.Begin(default);
        Navigation.Build();
        foreach (var spawner in GameData.LevelData.enemiesSpawns.Count > 0 ? Scenes.All<EnemiesSpawner>() : [])
            for (int i = 0; i < spawner.MaxEnemies; i++)
                spawner.Spawn(Rng.Pick(spawner.Choose(GameData.LevelData.enemiesSpawns, i, float.MaxValue)), spawnedAtStart: true);
        Studio.Play(0.1f);
    }
}
