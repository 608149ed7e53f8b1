namespace Drossen;

/// <summary>The way out of a level, closed until every objective is done.</summary>
public class Exit : AbstractInteractable
{
    private const float BLINK_INTERVAL = 0.25f;

    /// <summary>Blinks from the first visit to the exit's room, also in a pause.</summary>
    internal SceneObject _arrow = null!;
    /// <summary>Locked until the exit is open.</summary>
    internal Door? _door;
    /// <summary>The arrow appears only once this objective is done: before that the way to the exit is deadly.</summary>
    internal string _arrowAfter = "";
    private readonly List<string> _objectiveIds = [];
    private bool _used;

    private protected bool CanBeUsed { get; private set; }
    private protected virtual string GrantedMessage => GameData.Locale.exitGrantedMessage;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GameData.SaveGameData == null)
            return;
        _arrow.Active = false;
        EventManager.OnObjectiveCompleted.Add(_ => CheckObjectiveIds());
        foreach (var objective in GameData.LevelData.Objectives)
            _objectiveIds.Add(objective.id);
        CheckObjectiveIds();
    }

    /// <summary>Opens the exit when all objectives are done. Objectives completed after that run this again, with its event.</summary>
    private void CheckObjectiveIds()
    {
        _objectiveIds.RemoveAll(GameData.ObjectivesIds.Contains);
        CanBeUsed = _objectiveIds.Count == 0;
        _hint = CanBeUsed ? GrantedMessage : GameData.Locale.exitBlockMessage;
        if (PlayerClose)
            ShowHint();
        if (!CanBeUsed)
            return;
        Run(OpenDoor());
        EventManager.OnAllObjectiveCompleted.Dispatch();
    }

    /// <summary>Waits until the door has been set up.</summary>
    private IEnumerator<Wait> OpenDoor()
    {
        yield return Wait.Frame;
        _door?.Unlock();
    }

    internal override bool LeavesLevel => CanBeUsed;

    public void ShowArrow() => Run(Change.Every(BLINK_INTERVAL, () => _arrow.Active = !_arrow.Active && IsWayClear, inRealTime: true));

    private bool IsWayClear => _arrowAfter == "" || GameData.ObjectivesIds.Contains(_arrowAfter);

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!CanBeUsed || _used)
            return;
        _used = true;
        LevelFlow.Leave();
    }
}
