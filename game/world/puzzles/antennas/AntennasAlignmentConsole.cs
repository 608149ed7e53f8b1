namespace Drossen;

/// <summary>Opens the puzzle of the antennas until they are aligned. It has done its job when they have got there.</summary>
public sealed class AntennasAlignmentConsole : AbstractConsole
{
    internal string _objectiveId = "";
    private bool _isSolved;

    protected override IInGameOverview View => AntennasAlignmentPuzzleView.Instance;

    protected override void OnCreate()
    {
        base.OnCreate();
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    protected override void OpenView()
    {
        if (_isSolved)
            Answer();
        else
            base.OpenView();
    }

    /// <summary>Tells the player that the antennas are still moving.</summary>
    private static void Answer()
    {
        PlaySound();
        FloatingNotification.Say(GameData.Locale.antennasTurn, PlayerMain.Instance.Object);
    }

    protected override void OnSolved()
    {
        _isSolved = true;
        Answer();
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _objectiveId)
            base.OnSolved();
    }
}
