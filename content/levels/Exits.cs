namespace Drossen.Content;

internal static class Exits
{
    private static readonly Color _green = Color.Parse("#35FF9A");

    /// <summary>Hangs on a wall.</summary>
    [Template("Objects/Misc/Exit")]
    private static void Exit(SceneObject o) => AddLift<Exit>(o)._arrow = AddArrow(o, 7, 180, 6);

    /// <summary>The same, to a level off the usual way.</summary>
    [Template("Objects/Misc/Level5SpecialExit")]
    private static void Level5SpecialExit(SceneObject o) => AddLift<Level5SpecialExit>(o)._arrow = AddArrow(o, 7, 180, 6);

    /// <summary>`platformId=A messageId=trainPlatformAExitMessage`</summary>
    [Template("Objects/Misc/TrainPlatformExit")]
    private static void TrainPlatformExit(SceneObject o) => AddLift<TrainPlatformExit>(o);

    /// <summary>Doors as the level has them, and a cabin that goes down.</summary>
    private static T AddLift<T>(SceneObject o) where T : AbstractInteractable, new()
    {
        var exit = Interactables.Add<T>(o, "ExitCabin", 5);
        var reach = o.Get<BoxCollider>()!;      // nearer than what lies before it
        (reach.Center, reach.Size) = (new(0, 3.8f, 0), new(13, 7.6f, 2.4f));
        var door = Doors.AddExitDoor(o.AddChild("Door"), GameData.LevelData?.doorVariants.FirstOrDefault() ?? "");
        var sign = o.AddAt("Sign", new(0, 8, 0.8f)).Add<Renderer>();
        sign.Model = "SignExit";
        door._lamps.Add(sign);
        if (exit is Exit guarded)
            (guarded._door, door._locked) = (door, true);
        return exit;
    }

    /// <summary>Shows the volunteer the way out, from when something switches it on.</summary>
    [Template("Objects/Misc/ExitFinder")]
    private static void ExitFinder(SceneObject o)
    {
        o.Add<ExitFinder>()._color = _green;
        AddArrow(o, 6, 0, 3.2f);
        o.Active = false;
    }

    private static SceneObject AddArrow(SceneObject o, float ahead, float yaw, float size)
    {
        var arrow = o.AddAt("Arrow", new(0, 0.2f, ahead));
        arrow.Transform.LocalAngles = new(90, yaw, 0);
        arrow.Transform.LocalScale = new(0.65f, 1.3f, 1);       // with three equal sides it would point three ways
        var sign = arrow.Add<WorldText>();
        (sign.Text, sign.Size, sign.Color) = ("▲", size, _green);
        return arrow;
    }
}
