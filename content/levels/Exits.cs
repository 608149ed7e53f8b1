namespace Drossen.Content;

internal static class Exits
{
    /// Hangs on a wall: the doors of a lift that goes down.
    [Template("Objects/Misc/Exit")]
    private static void Exit(SceneObject o)
    {
        var exit = Interactables.Add<Exit>(o, "DoorFrameIndustrial", 5);
        Add("Right", "DoorLeafIndustrial", default, 0);
        Add("Left", "DoorLeafIndustrial", default, 180);
        Add("Sign", "SignExit", new(0, 8, 0.8f), 0);
        exit._arrow = o.AddChild("Arrow");
        exit._arrow.Transform.LocalPosition = new(0, 0.2f, 7);
        exit._arrow.Transform.LocalAngles = new(90, 180, 0);
        var arrow = exit._arrow.Add<WorldText>();
        (arrow.Text, arrow.Size, arrow.Color) = ("▲", 6, Color.Parse("#35FF9A"));

        void Add(string name, string model, Vector3 place, float yaw)
        {
            var part = o.AddChild(name);
            part.Transform.LocalPosition = place;
            part.Transform.LocalAngles = new(0, yaw, 0);
            part.Add<Renderer>().Model = model;
        }
    }
}
