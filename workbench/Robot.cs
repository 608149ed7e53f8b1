/*
 * Plays through key and mouse input, with decisions drawn from the game's state. Act advances the
 * robot's clock, lifts tapped keys that are due, then calls Play while the player is in control,
 * or Read to get past screens. Play takes the first that applies: loot, fight, wait for a lid, or
 * go after a goal. Timers on that one clock keep taps apart, and the tries counted for each object
 * stop it from going back to the same thing for ever.
 */
namespace Drossen.Workbench;

/// Plays the game as a person would: it sees the screen's things, and has nothing but keys and the mouse.
internal sealed class Robot
{
    /// <summary>
    /// The first four are distances in the world, the rest are seconds.
    /// </summary>
    private const float SIGHT = 34, TOO_NEAR = 9, REACH = 4, LOOT_WAY = 45, STUCK_TIME = 3, LID_TIME = 1.2f, PATIENCE = 60, LETTING_GO = 0.5f;
    private const int TRIES = 6, MOST_TAKEN = 8;

    private static readonly Key[] _ways = [Key.W, Key.D, Key.S, Key.A];
    /// <summary>
    /// Only what Hold has pressed; keys pressed by Tap wait in the queue of releases instead.
    /// </summary>
    private readonly HashSet<Key> _held = [];
    /// <summary>
    /// Raised by each use and each taking, and set to TRIES when patience runs out; entries are
    /// never removed.
    /// </summary>
    private readonly Dictionary<SceneObject, int> _tried = [];
    /// <summary>
    /// Filled anew by each search for a way, so it is only good right after one.
    /// </summary>
    private readonly List<Vector3> _way = [];
    /// <summary>
    /// Each release lies the same 0.05 seconds after its tap, so they are in order of time and
    /// looking at the first is enough.
    /// </summary>
    private readonly Queue<(Key Key, float At)> _releases = new();
    private Vector3 _lastPlace;
    /// <summary>
    /// The still and detour fields are lengths of time; the others are moments on the robot's
    /// clock, `_time` itself.
    /// </summary>
    private float _time, _nextTap, _still, _nextWay, _nextReload, _openUntil, _detour;
    private Vector3 _detourWay;
    private AbstractInteractable? _goal;
    private float _patience;

    internal string Doing { get; private set; } = "";
    /// How far its aim strays; people are no robots.
    internal float Sway { get; init; }

    /// Once before each frame.
    internal void Act(float seconds)
    {
        _time += seconds;
        // Comes before any decision, so that a key is up again before it can be tapped anew.
        while (_releases.TryPeek(out var release) && release.At <= _time)
            Input.Set(_releases.Dequeue().Key, 0);
        if (PlayerMain.Current is { } player && player.Object.IsActive && !GameData.IsPlayHeld)
            Play(player, seconds);
        else
            Read();
    }

    /// Screens and menus want a key now and then.
    private void Read()
    {
        Doing = "reads";
        // Otherwise walking or firing would carry on behind the screen.
        ReleaseAll();
        if (_time < _nextTap)
            return;
        _nextTap = _time + 0.4f;
        // Enter when no view is open or an item is picked up; Escape shuts any other view.
        Tap((object?)GameData.currentOverview is null or ItemPickUpView ? Key.Enter : Key.Escape);
    }

    private void Play(PlayerMain player, float seconds)
    {
        var place = player.Transform.Position;
        // Slower than 2 units a second counts as standing: at 60 frames a second, less than 0.033
        // a frame.
        _still = Vector3.Distance(place, _lastPlace) < 2 * seconds ? _still + seconds : 0;
        _lastPlace = place;
        if (LootViewer.IsShown)
            Take(place);
        else if (Enemy(place) is { } enemy)
            Fight(player, enemy);
        else if (_time < _openUntil)
            Walk(default);
        else if (KeepGoal(place, seconds) is { } goal)
            GoAndUse(player, goal, seconds);
        else
            Doing = "has nothing to do";
    }

    /// What fits; then it walks on, which shuts the list.
    private void Take(Vector3 place)
    {
        Doing = "takes";
        Hold(Key.MouseLeft, false);
        var owner = LootViewer.Instance.owner!;
        // The tap that opened it has counted as 1, so past 8 it has tried eight times to take
        // something.
        bool isDone = owner.empty || _tried.GetValueOrDefault(owner.Object) > MOST_TAKEN;
        // When done, the way out turns by 70 degrees with each whole second until one is free.
        Walk(isDone ? Vector3.Transform(place - owner.Transform.Position, Angle.About(Vector3.UnitY, MathF.Floor(_time) * 70)) : default);     // there may be a wall behind it
        if (isDone || _time < _nextTap)
            return;
        _nextTap = _time + 0.25f;
        _tried[owner.Object] = _tried.GetValueOrDefault(owner.Object) + 1;
        Tap(Key.E);
    }

    /// The nearest one awake that can be seen.
    private static AbstractEnemy? Enemy(Vector3 place)
    {
        AbstractEnemy? nearest = null;
        // Starting from the range of sight makes one comparison serve as both limit and search for
        // the nearest.
        float best = SIGHT;
        int walls = Layers.Mask("Environment");
        foreach (var enemy in Scenes.All<AbstractEnemy>())
        {
            var way = enemy.Transform.Position - place;
            float distance = way.Length();
            // The ray comes last, so it is cast only for a living enemy nearer than the best so
            // far. It starts 3 above the player's place.
            if (enemy.life <= 0 || distance >= best || Physics.Ray(place + new Vector3(0, 3, 0), way / distance, distance, walls, out _))
                continue;
            (nearest, best) = (enemy, distance);
        }
        return nearest;
    }

    private void Fight(PlayerMain player, AbstractEnemy enemy)
    {
        Doing = "fights " + enemy.Object.Name;
        var place = player.Transform.Position;
        var way = enemy.Transform.Position - place;
        // Two waves of different pace let the aim wander by up to Sway on each axis; at 0 it is
        // exact.
        Point(enemy.Transform.Position + new Vector3(MathF.Sin(_time * 3.1f), 0, MathF.Cos(_time * 2.3f)) * Sway);
        bool armed = player.primaryWeapon is { ammo: > 0 };
        // The button toggles aiming, so it is tapped only when the state is not the one wanted.
        // Without the pause a second tap could undo the first before the game has followed.
        if (armed != player.aiming && !player.swinging && player.primaryWeapon is not { reloading: true } && _time >= _nextTap)
        {
            _nextTap = _time + 0.3f;
            Tap(Key.MouseRight);
        }
        // Reloading has its own timer, so mouse taps don't put it off.
        if (player.primaryWeapon is { ammoInClip: 0, ammo: > 0, reloading: false } && _time >= _nextReload)
        {
            _nextReload = _time + 0.3f;         // a key that never rises is pressed but once
            Tap(Key.R);
        }
        // An aiming weapon has its trigger up for the first 0.25 of each half second and down for
        // the rest; others keep it down. Out of rounds but still aiming, it lets go.
        if (armed || player.aiming)
            Hold(Key.MouseLeft, armed && player.aiming && !(player.primaryWeapon is AbstractAimingWeapon && _time % LETTING_GO < LETTING_GO / 2));
        else if (way.Length() < REACH && _time >= _nextTap)
        {
            _nextTap = _time + 0.4f;
            Tap(Key.MouseLeft);
        }
        bool near = way.Length() < TOO_NEAR;
        // Armed, it stands still unless the enemy is nearer than 9. Unarmed, it closes in to 3,
        // inside the 4 at which it strikes.
        Walk(armed ? near ? Away(place, way) : default : way.Length() > REACH - 1 ? way : default);
        if (near && armed && player.primaryWeapon is { reloading: false } && player.sprintLeft > 0.5f && _time >= _nextWay)
        {
            _nextWay = _time + 1;
            Tap(Key.Space);
        }
    }

    /// Along a wall where there is one behind.
    private static Vector3 Away(Vector3 place, Vector3 way)
    {
        var back = -Vector3.Normalize(way with { Y = 0 });
        // Straight back is tried first, then 50 and 100 degrees to either side, each for 6 units
        // of free ground. If none is free it goes straight back all the same.
        foreach (float turn in new[] { 0, 50, -50, 100, -100 })
        {
            var direction = Vector3.Transform(back, Angle.About(Vector3.UnitY, turn));
            if (Navigation.CanWalk(place, place + direction * 6))
                return direction;
        }
        return back;
    }

    /// One thing after the other; what it can't get at it gives up.
    private AbstractInteractable? KeepGoal(Vector3 place, float seconds)
    {
        // Patience starts at 0, so the first call chooses a goal at once; each choice then gets 60
        // seconds.
        _patience -= seconds;
        if (_patience < 0 && IsAlive(_goal))
            _tried[_goal.Object] = TRIES;
        // One use is enough to choose again. Goal then takes an objective's thing up to TRIES
        // times but a crate only once.
        if (_patience < 0 || !IsAlive(_goal) || _goal.disabled || _tried.GetValueOrDefault(_goal.Object) > 0)
            (_goal, _patience) = (Goal(place), PATIENCE);
        return _goal;
    }

    /// Crates on the way, then what the objectives ask for, then the exit.
    private AbstractInteractable? Goal(Vector3 place)
    {
        AbstractInteractable? nearest = null;
        float best = float.MaxValue;
        // Crates and objective things compete by straight distance alone; the exit is left for
        // when none of them can be had.
        foreach (var thing in Scenes.All<AbstractInteractable>())
        {
            float distance = Vector3.Distance(place, thing.Transform.Position);
            bool wanted = thing switch
            {
                CustomObjectiveSwitch or PickableItem => !thing.disabled && _tried.GetValueOrDefault(thing.Object) < TRIES,
                AbstractLootable lootable => !lootable.disabled && !lootable.empty && distance < LOOT_WAY && _tried.GetValueOrDefault(thing.Object) < 1,
                _ => false,
            };
            // The search for a way comes last, so it runs only for wanted things nearer than the
            // best so far.
            if (wanted && distance < best && Navigation.Way(place, thing.Transform.Position, _way))
                (nearest, best) = (thing, distance);
        }
        return nearest ?? Scenes.First<Exit>();
    }

    private void GoAndUse(PlayerMain player, AbstractInteractable goal, float seconds)
    {
        Doing = $"goes to {goal.Object.Name} of {goal.Object.Root.Name}";
        Hold(Key.MouseLeft, false);
        if (player.aiming && _time >= _nextTap)
        {
            _nextTap = _time + 0.3f;
            Tap(Key.MouseRight);
        }
        var place = player.Transform.Position;
        if (Vector3.Distance(place, goal.Transform.Position) < REACH)
        {
            Walk(default);
            if (_time < _nextTap)
                return;
            _nextTap = _time + 0.6f;
            Tap(Key.E);
            _tried[goal.Object] = _tried.GetValueOrDefault(goal.Object) + 1;
            // While the lid opens Play stands still, instead of leaving for the next goal before
            // the list shows.
            _openUntil = goal is AbstractLootable ? _time + LID_TIME : 0;
            return;
        }
        // After 3 seconds without progress it walks a random way for 0.7 seconds; clearing the
        // count gives that time to work.
        if (_still > STUCK_TIME)
        {
            (_still, _detour) = (0, 0.7f);
            _detourWay = new(Rng.Range(-1f, 1f), 0, Rng.Range(-1f, 1f));
        }
        // The detour count may fall on below zero, which only means there is none. Corners within
        // 0.5 count as reached, so it heads for the first one beyond, or the last if all are near.
        // With no way found it walks straight at the goal.
        if ((_detour -= seconds) > 0)
            Walk(_detourWay);
        else if (Navigation.Way(place, goal.Transform.Position, _way) && _way.Count > 0)
            Walk((_way.Find(corner => Vector3.Distance(corner, place) > 0.5f) is var next && next != default ? next : _way[^1]) - place);
        else
            Walk(goal.Transform.Position - place);
    }

    /// With four keys there are eight ways, turned by the camera.
    private void Walk(Vector3 direction)
    {
        // The camera's turn is taken out, as the keys move the player relative to the view.
        direction = Misc.Normalize(Vector3.Transform(direction with { Y = 0 }, Angle.About(Vector3.UnitY, -GameData.globalCameraRotationY)));
        // 0.38 is about the cosine of 67.5 degrees, so neighbouring keys overlap: straight ahead
        // holds W alone, 45 degrees holds W and D. A zero direction lets all four go, which is how
        // the robot stops.
        for (int i = 0; i < _ways.Length; i++)
            Hold(_ways[i], Vector3.Dot(direction, Angle.Direction(i * 90)) > 0.38f);
    }

    private static void Point(Vector3 place)
    {
        if (Camera.Main is { } camera)
        {
            var pixel = camera.ToScreen(place);
            Input.MoveMouse(new(pixel.X, pixel.Y));
        }
    }

    private void Tap(Key key)
    {
        // Runs no frame itself; Act lifts the key once its clock has passed the time noted here.
        Input.Set(key, 1);
        _releases.Enqueue((key, _time + 0.05f));
    }

    private void Hold(Key key, bool down)
    {
        // Add and Remove tell whether the set changed, so input is sent only when a key really
        // goes down or up.
        if (down ? _held.Add(key) : _held.Remove(key))
            Input.Set(key, down ? 1 : 0);
    }

    /// <summary>
    /// Tapped keys are not touched here and still rise through their queue.
    /// </summary>
    internal void ReleaseAll()
    {
        foreach (var key in _held)
            Input.Set(key, 0);
        _held.Clear();
    }
}
