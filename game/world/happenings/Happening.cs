namespace Drossen;

/// <summary>One `when` line of a room's map: waits for its cue, then runs its actions. It happens once, those for `back` up to three times.</summary>
public sealed class Happening : Component
{
    public enum Cue { START, ENTER, QUIET, BACK, LEFT, NEAR, USE, SOLVED, DONE, KILL, CLEAR, OVER, OPEN, BOSS }

    /// <summary>Not more often, or the loot of those enemies would make up for a volunteer's losses.</summary>
    private const int MOST_RETURNS = 3;
    private const float LOOK_INTERVAL = 0.15f, CLEAR_DELAY = 1, LONG_AWAY = 20, OUT_OF_SIGHT = 55, NEXT_ROOM = 44, DOORSTEP = 18, EARSHOT = 32;

    internal Cue _cue;
    /// <summary>The objective or wave that it waits for, or what the boss does: it wakes, begins its second or third phase, dies.</summary>
    internal string _id = "";
    /// <summary>The objects of its letter, for cues such as `near`, `use` and `solved`.</summary>
    internal List<SceneObject> _things = [];
    internal float _reach = 8, _chance = 1;
    /// <summary>The actions in their order, each with a delay in seconds.</summary>
    internal readonly List<(float Delay, Action Do)> _deeds = [];
    private bool _hasHappened, _isVisited, _isPlayerHere;
    private int _returns;
    private double _leftAt = double.MaxValue;

    /// <summary>Some of its actions are still to come.</summary>
    internal bool IsUnfolding { get; private set; }

    private SceneObject Enemies => Object.Child("Enemies")!;
    private bool IsEmpty => !Enemies.AllBelow<AbstractEnemy>().Any(enemy => !enemy.Dead);

    protected override void OnCreate()
    {
        switch (_cue)
        {
            case Cue.START: EventManager.OnLevelStart.Add(Happen); break;
            case Cue.ENTER: Get<LevelPart>()!.Floor!.OnVisitedRequest.Add(Happen); break;
            case Cue.QUIET: Get<LevelPart>()!.Floor!.OnVisitedRequest.Add(OnVisited); break;
            case Cue.BACK: EventManager.OnCurrentLevelPartNameUpdated.Add(OnPlayerMoved); break;
            case Cue.LEFT: EventManager.OnAllObjectiveCompleted.Add(() => Run(WaitUntilLeft())); break;
            case Cue.NEAR: EventManager.OnLevelStart.Add(() => Run(LookForPlayer())); break;
            case Cue.USE: _things.ForEach(thing => thing.Get<AbstractInteractable>()!.OnUsed.Add(Happen)); break;
            case Cue.SOLVED: _things.ForEach(thing => thing.Get<BaseSwitch>()!.OnSwitchStateChange.Add(Happen)); break;
            case Cue.DONE: EventManager.OnObjectiveCompleted.Add(HappenAt); break;
            case Cue.OVER: EventManager.OnWaveEnd.Add(HappenAt); break;
            case Cue.OPEN: EventManager.OnAllObjectiveCompleted.Add(Happen); break;
            case Cue.BOSS: ListenToBoss(); break;
            default: EventManager.OnEnemyKilled.Add(OnEnemyKilled); break;
        }
    }

    private void ListenToBoss()
    {
        EventManager.OnBossTrigger.Add((_, _, _, _) => HappenAt("wakes"));
        EventManager.OnBossPhase.Add(phase => HappenAt(phase.ToString()));
        EventManager.OnBossDead.Add(() => HappenAt("dies"));
    }

    private void HappenAt(string id)
    {
        if (id == _id)
            Happen();
    }

    private void OnVisited()
    {
        if (!_isVisited)
            Run(ListenForQuiet());
        _isVisited = true;
    }

    /// <summary>Cue `quiet`: the player has left the room and has met no enemy for a while.</summary>
    private IEnumerator<Wait> ListenForQuiet()
    {
        var solitude = PlayerMain.Instance.Get<Solitude>()!;
        while (Vector3.Distance(Transform.Position, solitude.Transform.Position) is var distance && (distance < OUT_OF_SIGHT || !solitude.Calls(distance)))
            yield return Wait.Seconds(1);
        Happen();
        Run(Announce());
    }

    /// <summary>The first of the enemies that come after the player warns him when it is near, and certainly drops its cash.</summary>
    private IEnumerator<Wait> Announce()
    {
        for (float waited = 0; waited < LONG_AWAY; waited += LOOK_INTERVAL)
        {
            if (Enemies.AllBelow<AbstractEnemy>().Find(enemy => enemy.IsClose(EARSHOT)) is { } herald)
            {
                herald.Announce();
                yield break;
            }
            yield return Wait.Seconds(LOOK_INTERVAL);
        }
    }

    /// <summary>Cue `back`: the player returns to the empty room after a while.</summary>
    private void OnPlayerMoved()
    {
        bool wasHere = _isPlayerHere;
        _isPlayerHere = GameData.CurrentLevelPartName == Object.Name;
        if (wasHere && !_isPlayerHere)
            _leftAt = Time.Now;
        else if (_isPlayerHere && !wasHere && Time.Now - _leftAt > LONG_AWAY && IsEmpty)
            Happen();
    }

    /// <summary>Cue `left`: waits until the player is out of sight of a room that he has visited.</summary>
    private IEnumerator<Wait> WaitUntilLeft()
    {
        var part = Get<LevelPart>()!;
        while (!part.IsVisited || IsPlayerWithin(NEXT_ROOM, Object) || part.Anchors.Any(anchor => anchor.Connected && IsPlayerWithin(DOORSTEP, anchor.Object)))
            yield return Wait.Seconds(1);
        Happen();
    }

    private static bool IsPlayerWithin(float reach, SceneObject place) => Vector3.Distance(place.Transform.Position, PlayerMain.Instance.Transform.Position) < reach;

    private IEnumerator<Wait> LookForPlayer()
    {
        while (!IsPlayerNear())
            yield return Wait.Seconds(LOOK_INTERVAL);
        Happen();
    }

    private bool IsPlayerNear()
    {
        var player = PlayerMain.Instance.Transform.Position with { Y = 0 };
        foreach (var thing in _things)
            if (IsAlive(thing) && thing.IsActive && Vector3.Distance(thing.Transform.Position with { Y = 0 }, player) < _reach)
                return true;
        return false;
    }

    /// <summary>Cues `kill` and `clear` count only the enemies of this room.</summary>
    private void OnEnemyKilled(SceneObject enemy)
    {
        if (enemy.Parent != Enemies)
            return;
        if (_cue == Cue.KILL)
            Happen();
        else
            Run(CheckIsClear());
    }

    /// <summary>Cue `clear`: waits a moment, since more enemies may be on their way in.</summary>
    private IEnumerator<Wait> CheckIsClear()
    {
        yield return Wait.Seconds(CLEAR_DELAY);
        if (IsEmpty)
            Happen();
    }

    internal void Happen()
    {
        if (_hasHappened)
            return;
        _hasHappened = _cue != Cue.BACK || ++_returns == MOST_RETURNS;
        if (Rng.Chance(_chance))
            Run(Unfold());
    }

    /// <summary>Lets cue `clear` happen once more: the player has just been locked in, and it may have to open the doors.</summary>
    internal void ExpectClear() => _hasHappened &= _cue != Cue.CLEAR;

    private IEnumerator<Wait> Unfold()
    {
        IsUnfolding = true;
        foreach (var (delay, act) in _deeds)
        {
            if (delay > 0)
                yield return Wait.Seconds(delay);
            act();
        }
        IsUnfolding = false;
    }
}
