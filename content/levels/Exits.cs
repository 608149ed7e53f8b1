namespace Drossen.Content;

internal static class Exits
{
    /// Hangs on a wall.
    [Template("Objects/Misc/Exit")]
    private static void Exit(SceneObject o) => AddLift<Exit>(o)._arrow = AddArrow(o, 7, 180, 6);

    /// The same, to a level off the usual way.
    [Template("Objects/Misc/Level5SpecialExit")]
    private static void Level5SpecialExit(SceneObject o) => AddLift<Level5SpecialExit>(o)._arrow = AddArrow(o, 7, 180, 6);

    /// `platformId=A messageId=trainPlatformAExitMessage`
    [Template("Objects/Misc/TrainPlatformExit")]
    private static void TrainPlatformExit(SceneObject o) => AddLift<TrainPlatformExit>(o);

    /// The doors of a lift that goes down.
    private static T AddLift<T>(SceneObject o) where T : AbstractInteractable, new()
    {
        var exit = Interactables.Add<T>(o, "DoorFrameIndustrial", 5);
        Add("Right", "DoorLeafIndustrial", default, 0);
        Add("Left", "DoorLeafIndustrial", default, 180);
        Add("Sign", "SignExit", new(0, 8, 0.8f), 0);
        return exit;

        void Add(string name, string model, Vector3 place, float yaw)
        {
            var part = o.AddAt(name, place);
            part.Transform.LocalAngles = new(0, yaw, 0);
            part.Add<Renderer>().Model = model;
        }
    }

    /// Shows the volunteer the way out, from when something switches it on.
    [Template("Objects/Misc/ExitFinder")]
    private static void ExitFinder(SceneObject o)
    {
        o.Add<ExitFinder>();
        AddArrow(o, 6, 0, 3.2f);
        o.Active = false;
    }

    private static SceneObject AddArrow(SceneObject o, float ahead, float yaw, float size)
    {
        var arrow = o.AddAt("Arrow", new(0, 0.2f, ahead));
        arrow.Transform.LocalAngles = new(90, yaw, 0);
        var sign = arrow.Add<WorldText>();
        (sign.Text, sign.Size, sign.Color) = ("▲", size, Color.Parse("#35FF9A"));
        return arrow;
    }
}
