namespace Drossen;

/// Opens the puzzle of the antennas until they are aligned. It has done its job when they have got there.
public sealed class AntennasAlignmentConsole : AbstractConsole
{
    internal string _objectiveId = "";

    protected override IInGameOverview View => AntennasAlignmentPuzzleView.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    protected override void OnSolved() => disabled = true;

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _objectiveId)
            base.OnSolved();
    }
}
