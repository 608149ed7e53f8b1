namespace Drossen;

/// Something that happens in a room once, or not at all, but a few times for who comes back: a line of its map says when, and what.
public sealed class Happening : Component
{
    public enum CUE { START, ENTER, QUIET, BACK, LEFT, NEAR, USE, SOLVED, DONE, KILL, CLEAR, OVER, OPEN, BOSS }

    /// Nobody lives on what those carry who expect him.
    private const int MOST_RETURNS = 3;
    private const float LOOK_INTERVAL = 0.15f, CLEAR_DELAY = 1, LONG_AWAY = 20, OUT_OF_SIGHT = 55, NEXT_ROOM = 44, DOORSTEP = 18, EARSHOT = 32;

    internal CUE _cue;
    /// The objective or wave that it waits for, or what the boss does: it wakes, begins its second or third phase, dies.
    internal string _id = "";
    /// That the player comes near to, uses or solves.
    internal List<SceneObject> _things = [];
    internal float _reach = 8, _chance = 1;
    /// One after the other, each with the seconds before it.
    internal readonly List<(float Delay, Action Do)> _deeds = [];
    private bool _hasHappened, _isVisited, _isPlayerHere;
    private int _returns;
    private double _leftAt = double.MaxValue;

    /// It has begun, and not all of it is done.
    internal bool IsUnfolding { get; private set; }

    private SceneObject Enemies => Object.Child("Enemies")!;
    private bool IsEmpty => !Enemies.AllBelow<AbstractEnemy>().Any(enemy => !enemy.dead);

    protected override void OnCreate()
    {
        switch (_cue)
        {
            case CUE.START: EventManager.OnLevelStart.Add(Happen); break;
            case CUE.ENTER: Get<LevelPart>()!.floor!.OnVisitedRequest.Add(Happen); break;
            case CUE.QUIET: Get<LevelPart>()!.floor!.OnVisitedRequest.Add(OnVisited); break;
            case CUE.BACK: EventManager.OnCurrentLevelPartNameUpdated.Add(OnPlayerMoved); break;
            case CUE.LEFT: EventManager.OnAllObjectiveCompleted.Add(() => Run(WaitUntilLeft())); break;
            case CUE.NEAR: EventManager.OnLevelStart.Add(() => Run(LookForPlayer())); break;
            case CUE.USE: _things.ForEach(thing => thing.Get<AbstractInteractable>()!.OnUsed.Add(Happen)); break;
            case CUE.SOLVED: _things.ForEach(thing => thing.Get<BaseSwitch>()!.OnSwitchStateChange.Add(Happen)); break;
            case CUE.DONE: EventManager.OnObjectiveCompleted.Add(HappenAt); break;
            case CUE.OVER: EventManager.OnWaveEnd.Add(HappenAt); break;
            case CUE.OPEN: EventManager.OnAllObjectiveCompleted.Add(Happen); break;
            case CUE.BOSS: ListenToBoss(); break;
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

    /// The player has gone on, and is alone.
    private IEnumerator<Wait> ListenForQuiet()
    {
        var solitude = PlayerMain.Instance.Get<Solitude>()!;
        while (Vector3.Distance(Transform.Position, solitude.Transform.Position) is var distance && (distance < OUT_OF_SIGHT || !solitude.Calls(distance)))
            yield return Wait.Seconds(1);
        Happen();
        Run(Announce());
    }

    /// Nobody strikes from behind unheard, and the one who is heard has something on him.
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

    /// He comes back after a while, and nobody is left there.
    private void OnPlayerMoved()
    {
        bool wasHere = _isPlayerHere;
        _isPlayerHere = GameData.currentLevelPartName == Object.Name;
        if (wasHere && !_isPlayerHere)
            _leftAt = Time.Now;
        else if (_isPlayerHere && !wasHere && Time.Now - _leftAt > LONG_AWAY && IsEmpty)
            Happen();
    }

    /// His way out may lead through here again, and nobody sees it change.
    private IEnumerator<Wait> WaitUntilLeft()
    {
        var part = Get<LevelPart>()!;
        while (!part.IsVisited || IsPlayerWithin(NEXT_ROOM, Object) || part.anchors.Any(anchor => anchor.connected && IsPlayerWithin(DOORSTEP, anchor.Object)))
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

    /// Those of other rooms don't count.
    private void OnEnemyKilled(SceneObject enemy)
    {
        if (enemy.Parent != Enemies)
            return;
        if (_cue == CUE.KILL)
            Happen();
        else
            Run(CheckIsClear());
    }

    /// Somebody may be on his way in.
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
        _hasHappened = _cue != CUE.BACK || ++_returns == MOST_RETURNS;
        if (Rng.Chance(_chance))
            Run(Unfold());
    }

    /// Whoever is shut in now gets out once nobody is left there, though that was so before.
    internal void ExpectClear() => _hasHappened &= _cue != CUE.CLEAR;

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
