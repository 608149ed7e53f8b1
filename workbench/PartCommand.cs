/*
 * Two commands for level parts: Picture loads a single room as a scene, starts the level in it and
 * saves a picture; List prints the measured bounds of models. Picture has two ways to start: with
 * `at` it hands over to Stand, which places the player before the level starts, and without it the
 * level starts first and Overview.Look sets the view just before saving.
 */
using Drossen.Content;

namespace Drossen.Workbench;

/// <summary>For those who build level parts.</summary>
internal static class PartCommand
{
    /// <summary>As it is in a level that has started: whole, from above, or as a player sees it who stands in a cell of its map and looks where `aim` says.</summary>
    [Command("part", "PART FILE.png [at=COLUMN,ROW] [aim=0] [done=OBJECTIVE] [after=4] [or=0] [size=1280x720]")]
    internal static int Picture(Arguments arguments)
    {
        var room = Rooms.All.FirstOrDefault(room => room.Name == arguments[0]) ?? throw new ArgumentException($"There is no part {arguments[0]}.");
        Studio.Open(arguments.Text("size"));
        Room.ForcedVariant = (int)arguments.Number("or", 0);
        LevelStage.Prepare(room.IsShared ? "Level0" : room.Level);
        // Only registers how the scene is made; the template is created when the scene loads, so
        // the variant and the level data are set above.
        Scenes.Register("Part", () => Templates.Create(room.Path));
        Scenes.Load("Part");
        Studio.Play(0.1f);
        if (arguments.Text("at")?.Split(',') is [var column, var row])
            Stand(room, int.Parse(column), int.Parse(row), arguments.Number("aim", 0));
        else
        {
            EventManager.OnLevelStart.Dispatch();
            Studio.Play(0.5f);
            Gaps.Tell();
        }
        if (arguments.Text("done") is { } objective)
        {
            EventManager.OnObjectiveCompleted.Dispatch(objective);
            Studio.Play(arguments.Number("after", 4));
        }
        if (arguments.Text("at") == null)
            Overview.Look();
        Studio.Save(arguments[1]);
        return 0;
    }

    /// <summary>Columns and rows as an editor counts them.</summary>
    private static void Stand(Room room, int column, int row, float aim)
    {
        _ = InGameMainCamera.Instance;
        var player = PlayerMain.Instance;
        // Both count from 1, and rows run against the cells' own index: with a height of 10,
        // `at=3,1` becomes cell 2, 9 and `at=3,10` becomes cell 2, 0.
        player.Reset(room.Cells.Middle(column - 1, room.Cells.Height - row));
        EventManager.OnLevelStart.Dispatch();
        GameData.GlobalCameraRotationY = 0;
        player.Transform.Angles = new(0, aim, 0);
        Studio.Play(1);
    }

    [Command("furniture", "[like=PART OF A NAME]")]
    internal static int List(Arguments arguments)
    {
        // Without `like` the text sought is empty, which every name contains, so all models are
        // listed.
        foreach (string name in Models.Names.Order())
            if (name.Contains(arguments.Text("like") ?? "", StringComparison.OrdinalIgnoreCase))
            {
                var size = Models.Get(name).Bounds.Size;
                Console.WriteLine($"{name,-24} {size.X,5:F1} wide {size.Z,5:F1} deep {size.Y,5:F1} high");
            }
        return 0;
    }
}
