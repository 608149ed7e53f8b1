using Drossen.Content;

namespace Drossen.Workbench;

/// For those who build level parts.
internal static class PartCommand
{
    /// As it is in a level that has started, from above.
    [Command("part", "PART FILE.png [size=1280x720]")]
    internal static int Picture(Arguments arguments)
    {
        var room = Rooms.All.FirstOrDefault(room => room.Name == arguments[0]) ?? throw new ArgumentException($"There is no part {arguments[0]}.");
        Studio.Open(arguments.Text("size"));
        LevelStage.Prepare(room.IsSecret ? "Level0" : room.Level);
        Scenes.Register("Part", () => Templates.Create(room.Path));
        Scenes.Load("Part");
        Studio.Play(0.1f);
        EventManager.OnLevelStart.Dispatch();
        Studio.Play(0.1f);
        Overview.Look();
        Studio.Save(arguments[1]);
        return 0;
    }

    [Command("furniture", "[like=PART OF A NAME]")]
    internal static int List(Arguments arguments)
    {
        foreach (string name in Models.Names.Order())
            if (name.Contains(arguments.Text("like") ?? "", StringComparison.OrdinalIgnoreCase))
            {
                var size = Models.Get(name).Bounds.Size;
                Console.WriteLine($"{name,-24} {size.X,5:F1} wide {size.Z,5:F1} deep {size.Y,5:F1} high");
            }
        return 0;
    }
}
