namespace Drossen.Content;

internal static class PowerLines
{
    /// <summary>A line on the floor from the start of the level to its own place, until an objective is done: `objectiveId=StartGenerator`. For a second line beside it: `model=LaneServers color=#5AA8FF aside=.9`</summary>
    [Template("Objects/Props/PowerLine")]
    private static void PowerLine(SceneObject o)
    {
        var line = o.Add<PowerLine>();
        (line._model, line._color) = ("PowerLinePiece", Color.Parse("#FFB040"));
    }
}
