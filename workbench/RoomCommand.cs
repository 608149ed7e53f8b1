namespace Drossen.Workbench;

/// The test room, to hold beside earlier pictures, and what it costs to draw.
internal static class RoomCommand
{
    [Command("room", "FILE.png [horde=0] [size=1280x720] [pixels=1]")]
    internal static int Run(Arguments arguments)
    {
        Studio.Open(arguments.Text("size"));
        Scenes.Register("TestRoom", () => TestRoom.Build((int)arguments.Number("horde", 0)));
        Scenes.Load("TestRoom");
        Studio.Play(0.2f);
        Camera.Main!.Get<ScreenEffects>()!.Pixelation.Enabled = arguments.Number("pixels", 1) > 0;
        Studio.Save(arguments[0]);
        return 0;
    }
}
