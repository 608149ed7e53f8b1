namespace Drossen;

/// The way out of a level, closed until every objective is done.
public class Exit : AbstractInteractable
{
    private const float BLINK_INTERVAL = 0.25f;

    /// Blinks from the first visit to the exit's part, over the pause too.
    internal SceneObject _arrow = null!;
    /// Locked until then.
    internal Door? _door;
    /// The objective that clears the way to it; no arrow leads into death before that.
    internal string _arrowAfter = "";
    private readonly List<string> _objectiveIds = [];
    private bool _used;

    private protected bool CanBeUsed { get; private set; }
    private protected virtual string GrantedMessage => GameData.locale.exitGrantedMessage;

    protected override void OnCreate()
    {
        base.OnCreate();
        if (GameData.saveGameData == null)
            return;
        _arrow.Active = false;
        EventManager.OnObjectiveCompleted.Add(_ => CheckObjectiveIds());
        foreach (var objective in GameData.levelData.objectives)
            _objectiveIds.Add(objective.id);
        CheckObjectiveIds();
    }

    /// Says so again at each objective that is done once the exit is open.
    private void CheckObjectiveIds()
    {
        _objectiveIds.RemoveAll(GameData.objectivesIds.Contains);
        CanBeUsed = _objectiveIds.Count == 0;
        _hint = CanBeUsed ? GrantedMessage : GameData.locale.exitBlockMessage;
        if (playerClose)
            ShowHint();
        if (!CanBeUsed)
            return;
        Run(OpenDoor());
        EventManager.OnAllObjectiveCompleted.Dispatch();
    }

    /// It may not have been set up yet.
    private IEnumerator<Wait> OpenDoor()
    {
        yield return Wait.Frame;
        _door?.Unlock();
    }

    internal override bool LeavesLevel => CanBeUsed;

    public void ShowArrow() => Run(Change.Every(BLINK_INTERVAL, () => _arrow.Active = !_arrow.Active && IsWayClear, inRealTime: true));

    private bool IsWayClear => _arrowAfter == "" || GameData.objectivesIds.Contains(_arrowAfter);

    protected override void InteractingBehaviour(Vector3 interactionPoint)
    {
        if (!CanBeUsed || _used)
            return;
        _used = true;
        LevelFlow.Leave();
    }
}
