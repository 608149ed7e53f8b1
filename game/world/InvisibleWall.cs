namespace Drossen;

/// <summary>Blocks a way and tells why, until an objective is done.</summary>
public sealed class InvisibleWall : AbstractInteractable
{
    internal string _messageLocaleID = "";
    /// <summary>Empty where the wall stays for good.</summary>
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
