/*
 * Steers the player by deciding, each frame, which keys and mouse moves go out. Act brings the
 * helpers' clocks forward, then gives the frame to Play while there is an active player and play
 * isn't held, and to Read otherwise. Both go down a list of choices and the first that fits gets
 * the frame, so a branch's place in the list is its priority. Walker, fighter, gunner, bag,
 * puzzler and curiosity share one pair of hands, and the two timers carry a wait over from frame
 * to frame.
 */
namespace Drossen.Workbench;

/// <summary>Plays the game as a person would: it sees the screen's things, and has nothing but keys and the mouse.</summary>
internal sealed class Robot
{
    /// <summary>
    /// Distances and seconds. With another thing on offer, a goal 3 away makes it step closer,
    /// being between AT_HAND and REACH; at 2 it presses E all the same.
    /// </summary>
    private const float REACH = 4, AT_HAND = 2.5f, LID_TIME = 1.2f, OUT_OF_REACH = 8, OFFER_TIME = 0.5f;
    private const int MOST_TAKEN = 8;

    private readonly Hands _hands = new();
    private readonly Fighter _fighter;
    private readonly Walker _walker;
    private readonly Gunner _gunner;
    private readonly Bag _bag;
    private readonly Puzzler _puzzler;
    private readonly Curiosity _curiosity;
    private readonly Goals _goals;
    private readonly Newcomer? _newcomer;
    private readonly List<Vector3> _wayOut = [];
    /// <summary>
    /// Seconds still to stand: the first runs down in each frame of Play, the second only in
    /// GoAndUse. At zero or below the wait is over.
    /// </summary>
    private float _lidLeft, _offerLeft;

    internal string Doing { get; private set; } = "";
    /// <summary>Where it last wanted to walk.</summary>
    internal Vector3 Goal => _walker.Goal;
    /// <summary>How many things it has dealt with.</summary>
    internal int RoomActions => _goals.Count;

    internal Route Route { get; } = new();

    internal IEnumerable<string> OutOfReach => PlayerMain.Current is { } player ? _goals.OutOfReach(player.Transform.Position) : [];

    internal Robot(float sway = 0, bool isNew = false)
    {
        _newcomer = isNew ? new() : null;
        _goals = new(_newcomer, Route);
        _walker = new(_hands);
        _gunner = new(_hands, _walker);
        _fighter = new(_hands, _walker) { Sway = sway, Newcomer = _newcomer };
        _bag = new(_hands);
        _puzzler = new(_hands, Route);
        _curiosity = new(_hands);
    }

    /// <summary>Once before each frame.</summary>
    internal void Act(float seconds)
    {
        _hands.Frame(seconds);
        _newcomer?.Frame(seconds);
        _curiosity.Frame(seconds);
        if (PlayerMain.Current is { } player && player.Object.IsActive && !GameData.IsPlayHeld)
            Play(player, seconds);
        else
            Read(seconds);
    }

    internal void ReleaseAll() => _hands.Release();

    /// <summary>Screens and menus want a key now and then.</summary>
    private void Read(float seconds)
    {
        Doing = "reads";
        if (Spotted<HeldExitScreen>.Now != null)
        {
            // Enter has to stay down from frame to frame, so this returns before the Release below
            // would let it go.
            _hands.Hold(Key.Enter);
            return;
        }
        _hands.Release();
        Input.MoveMouse(default);       // or the row under it has the focus
        switch (GameData.CurrentOverview)
        {
            case null or ItemPickUpView:
                _hands.Tap(Key.Enter, 0.5f);
                break;
            case InventoryView when PlayerMain.Current is { } player:
                _bag.Use(player);
                break;
            default:
                // Escape is the last resort: Browse is asked only if Solve returns false, and the
                // key is tapped only if both do.
                if (!_puzzler.Solve(GameData.CurrentOverview, seconds) && !_curiosity.Browse(seconds))
                    _hands.Tap(Key.Escape, 0.4f);
                break;
        }
    }

    private void Play(PlayerMain player, float seconds)
    {
        var place = player.Transform.Position;
        _lidLeft -= seconds;
        _curiosity.Rest();
        _gunner.Frame();
        if (LootViewer.IsShown)
            Take(place, seconds);
        else if (_bag.Open(player))
            Doing = "looks into its bag";
        else if (_fighter.Dodge(player))
            Doing = "runs for its life";
        else if (_fighter.FindEnemy(place, seconds) is { } enemy && _newcomer?.Notices(enemy) != false)
        {
            // Without a newcomer the test above compares null with false and passes; with one, an
            // enemy it doesn't notice leaves the frame to the branches below.
            Doing = "fights " + enemy.Object.Name;
            if (!_gunner.Man(player, enemy, seconds))
                _fighter.Fight(player, enemy, seconds);
        }
        else if (_lidLeft > 0)
            _hands.Walk(default);
        else if (_gunner.Await(place, seconds))
            Doing = "waits at a gun";
        else if (_curiosity.Open())
            Doing = "looks round";
        else if (_goals.Next(place, seconds) is { } goal)
            GoAndUse(player, goal, seconds);
        else if (GameData.PlayingDailyChallenge && place.Length() > REACH)
        {
            // Length is the distance from the origin, which is also the target: at (3, 0, 4) it is
            // 5 and the robot walks, at (0, 0, 3) the later choices get their turn.
            Doing = "goes to the middle";       // the run begins on the way
            _walker.Go(place, default, seconds);
        }
        else if (_newcomer?.NextPlace(place) is { } next)
        {
            Doing = "explores";
            _walker.Go(place, next, seconds);
        }
        else if (_goals.Straggler(place) is { } straggler)
        {
            Doing = "looks for " + straggler.Object.Name;
            _walker.Go(place, straggler.Transform.Position, seconds);
        }
        else
        {
            Doing = "has nothing to do";
            _hands.Walk(default);
        }
    }

    /// <summary>What fits; then it shuts the list and walks on.</summary>
    private void Take(Vector3 place, float seconds)
    {
        Doing = "takes";
        _hands.Hold(Key.MouseLeft, false);
        var owner = LootViewer.Instance.Owner!;
        // An enemy is looked for only if the first two tests are false, and one that isn't
        // activated doesn't break off the looting.
        bool isDone = owner.Empty || _goals.Tries(owner) > MOST_TAKEN || _fighter.FindEnemy(place, seconds) is { Activated: true };
        if (isDone)
        {
            _walker.Go(place, Away(place, owner.Transform.Position), seconds);
            _hands.Tap(Key.MouseRight, 2);      // whoever aims shuts it too: beside a press no way may lead off
        }
        else
            _hands.Walk(default);
        if (!isDone && _hands.Tap(Key.E, 0.25f))
            _goals.CountTry(owner);
    }

    /// <summary>Where there is a way to, far enough from the thing for its list to shut.</summary>
    private Vector3 Away(Vector3 place, Vector3 thing) =>
        Enumerable.Range(0, 8).Select(turn => thing + Angle.Direction(turn * 45) * OUT_OF_REACH).FirstOrDefault(there => Navigation.Nearest(there, 1, out _) && Navigation.Way(place, there, _wayOut));

    /// <summary>
    /// Walks to the stand, waits for an offer, steps closer if something else is offered, and only
    /// then presses E.
    /// </summary>
    private void GoAndUse(PlayerMain player, AbstractInteractable goal, float seconds)
    {
        Doing = $"goes to {goal.Object.Name} of {goal.Object.Root.Name}";
        _hands.Hold(Key.MouseLeft, false);
        _fighter.Aim(player, false);
        var place = player.Transform.Position;
        var offered = player.Get<PlayerInteractions>()!.Offered;
        _offerLeft -= seconds;
        if (Vector3.Distance(place, goal.Transform.Position) > REACH && Vector3.Distance(place, _goals.Stand) > 1)
        {
            // Filled up again in each frame of walking, so the half second begins on arrival.
            _offerLeft = OFFER_TIME;
            _walker.Go(place, _goals.Stand, seconds);
        }
        else if (offered == null && _offerLeft > 0)
            _hands.Walk(default);       // what it has run up to is offered a moment later
        else if (offered is { } other && other != goal && Vector3.Distance(place, goal.Transform.Position) > AT_HAND)
            _walker.Go(place, goal.Transform.Position, seconds);        // another one is nearer still
        else
        {
            _hands.Walk(default);
            // E is down for frames 0 to 14 of each 30 and up for 15 to 29, which gives fresh
            // presses until Interacting is true; from then on it stays down.
            if (goal is SSLWFinalSwitch)
                _hands.Hold(Key.E, goal.Interacting || Time.Frame % 30 < 15);     // until it has taken hold
            // The final switch leaves here, so it gets neither a tap nor a counted try.
            if (goal is SSLWFinalSwitch || !_hands.Tap(Key.E, 0.6f))
                return;
            _goals.CountTry(goal);
            // After a lootable or a valve Play keeps it standing for 1.2 s, unless a loot list,
            // the bag or an enemy comes first; after anything else it may walk on in the next
            // frame.
            _lidLeft = goal is AbstractLootable or ValvesPuzzleValve ? LID_TIME : 0;
        }
    }
}
