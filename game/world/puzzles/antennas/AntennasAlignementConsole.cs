/*
 * Shows the antenna puzzle when used, until an aligned result disables it or its objective is
 * completed and marks it used.
 */
namespace Drossen;

/// Opens the puzzle of the antennas until they are aligned.
public sealed class AntennasAlignementConsole : BaseSwitch
{
    internal string _objectiveId = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.locale.useConsoleMessage;
        // With |= a later unaligned result doesn't enable it again.
        EventManager.OnAntennasAlignementPuzleViewChange.Add((_, _, aligned) => disabled |= aligned);
        EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    protected override void InteractingBehaviour(Vector3 interactionPoint) => AntennasAlignementPuzzleView.Instance.Show();

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _objectiveId)
            SetAsUsed();
    }
}
