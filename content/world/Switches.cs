namespace Drossen.Content;

internal static class Switches
{
    [Template("Objects/Misc/Switch")]
    private static void Switch(SceneObject o) => Interactables.AddSwitch<BaseSwitch>(o, "ConsoleStanding", new(0, 3.3f, 0));

    /// Its place tells which objective it completes.
    [Template("Objects/Misc/ObjectiveSwitch")]
    private static void ObjectiveSwitch(SceneObject o) => Interactables.AddSwitch<CustomObjectiveSwitch>(o, "ConsoleStanding", new(0, 3.3f, 0));
}
