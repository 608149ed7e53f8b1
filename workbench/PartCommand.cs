namespace Drossen.Workbench;

/// One level part from above, as it is in a level that has started.
internal static class PartCommand
{
    [Command("part", "PART FILE.png [size=1280x720]")]
    internal static int Run(Arguments arguments)
    {
        var room = Content.Rooms.All.FirstOrDefault(room => room.Name == arguments[0]) ?? throw new ArgumentException($"There is no part {arguments[0]}.");
        Studio.Open(arguments.Text("size"));
        Scenes.Register("Part", () => Templates.Create(room.Path));
        Scenes.Load("Part");
        Studio.Play(0.1f);
        EventManager.OnLevelStart.Dispatch();
        Studio.Play(0.1f);
        Overview.Look();
        Studio.Save(arguments[1]);
        return 0;
    }
}
