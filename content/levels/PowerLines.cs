namespace Drossen.Content;

internal static class PowerLines
{
    /// Leads from the lift to where it stands, until this is done: `objectiveId=StartGenerator`. `model=LaneServers color=#5AA8FF aside=.9` for another one beside it
    [Template("Objects/Props/PowerLine")]
    private static void PowerLine(SceneObject o)
    {
        var line = o.Add<PowerLine>();
        (line._model, line._color) = ("PowerLinePiece", Color.Parse("#FFB040"));
    }
}
