namespace Drossen;

/// Blocks a way and tells why, until an objective is done.
public sealed class InvisibleWall : AbstractInteractable
{
    internal string _messageLocaleID = "";
    /// Empty where the wall stays for good.
    internal string _destroyAfterObjective = "";

    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.Text(_messageLocaleID);
        if (_destroyAfterObjective != "")
            EventManager.OnObjectiveCompleted.Add(OnObjectiveCompleted);
    }

    private void OnObjectiveCompleted(string objectiveId)
    {
        if (objectiveId == _destroyAfterObjective)
            Object.Destroy();
    }
}
