namespace Drossen.Workbench;

/// <summary>What sets somebody who plays for the first time apart from the robot: he has to find the way, is surprised, and his hand is neither quick nor sure.</summary>
internal sealed class Newcomer
{
    private const float REACTION = 0.25f, LOOK = 1.2f, HAND = 6, STRAY = 0.09f, STRAY_TIME = 0.35f, BEYOND = 7, SURE_TIME = 30;

    private readonly Dictionary<AbstractEnemy, float> _seen = [];
    private readonly HashSet<string> _visited = [];
    private LevelPartAnchor? _opening;
    private Vector2 _pointer, _stray;
    private float _time, _nextStray, _lookUntil;
    /// <summary>Until then he believes that he has seen all; he may only have been locked in.</summary>
    private float _sureUntil;

    internal void Frame(float seconds)
    {
        _time += seconds;
        if (Scenes.Current == "PreLevelScreen")
        {
            _visited.Clear();       // each level is laid out anew
            _seen.Clear();
        }
        if (PlayerMain.Current is not { Object.IsActive: true } player || GameData.IsPlayHeld)
            return;
        if (GameData.CurrentLevelPartName is { } name && _visited.Add(name))
        {
            _lookUntil = _time + LOOK;
            _sureUntil = 0;
            Console.WriteLine($"{_time,6:0.0} s    {name}: life {player.Life}, armor {player.Armor}, {player.PrimaryWeapon?.Ammo ?? 0} rounds for {GameData.SaveGameData.equippedShootingWeapon?.id}, {GameData.LevelStats.Kills} killed, {GameData.TotEnemiesLeftInLevel} left");
        }
    }

    /// <summary>Nobody fights what he has not seen for a moment; a boss is heard.</summary>
    internal bool Notices(AbstractEnemy enemy)
    {
        if (enemy is AbstractBoss)
            return true;
        var pixel = Camera.Main!.ToScreen(enemy.Transform.Position);
        if (pixel.X < 0 || pixel.Y < 0 || pixel.X > Display.Width || pixel.Y > Display.Height)
            return false;
        _seen.TryAdd(enemy, _time);
        return _time - _seen[enemy] > REACTION;
    }

    internal void Point(Vector3 place)
    {
        var (goal, self) = (Camera.Main!.ToScreen(place), Camera.Main.ToScreen(PlayerMain.Instance.Transform.Position));
        var target = new Vector2(goal.X, goal.Y);
        if (_time >= _nextStray)
            (_nextStray, _stray) = (_time + STRAY_TIME, new(Error(), Error()));
        target += _stray * Vector2.Distance(target, new(self.X, self.Y)) * STRAY;
        _pointer += (target - _pointer) * Math.Min(1, HAND * Time.Delta);
        Input.MoveMouse(_pointer);
    }

    private static float Error() => Rng.Range(-1f, 1) + Rng.Range(-1f, 1) + Rng.Range(-1f, 1);

    /// <summary>He leaves when nothing is left to do, or to see: some objectives are fulfilled by going there.</summary>
    internal bool Knows(AbstractInteractable thing) =>
        _visited.Contains(PartAt(thing.Transform.Position)) && (thing is not (Exit or TrainPlatformExit or SSLWFinalSwitch) || _time < _sureUntil || IsLast(thing));

    private static bool IsLast(AbstractInteractable thing) => thing is SSLWFinalSwitch ? Level9.SslwPower >= Level9.ENOUGH_POWER : Objectives.Next == null;

    /// <summary>Through the nearest opening behind which he has not been; none while he looks round.</summary>
    internal Vector3? NextPlace(Vector3 place)
    {
        if (_time < _lookUntil)
            return null;
        if (!IsAlive(_opening) || _visited.Contains(Behind(_opening)))
            _opening = FindOpening(place);
        if (_opening == null)
            _sureUntil = _time + SURE_TIME;
        return _opening == null ? null : Beyond(_opening);
    }

    private LevelPartAnchor? FindOpening(Vector3 place)
    {
        List<Vector3> way = [];
        return Scenes.All<LevelPartAnchor>()
            .Where(opening => opening is { Connected: true, Secret: false } && _visited.Contains(opening.LevelPartName) && !_visited.Contains(Behind(opening)) && Navigation.Way(place, Beyond(opening), way))
            .MinBy(opening => Vector3.Distance(place, opening.Transform.Position));
    }

    private static Vector3 Beyond(LevelPartAnchor opening) => opening.Transform.Position + Angle.Direction(opening.Object.Root.Transform.Yaw + opening.Heading) * BEYOND;

    private static string Behind(LevelPartAnchor opening) => PartAt(Beyond(opening));

    /// <summary>What lies about may be a root of its own: the floor tells where.</summary>
    private static string PartAt(Vector3 place) =>
        Physics.Ray(place + Vector3.UnitY, -Vector3.UnitY, 10, Layers.Mask("FloorRoof"), out var hit) ? hit.Collider.Object.Root.Name : "";
}
