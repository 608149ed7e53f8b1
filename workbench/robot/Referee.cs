namespace Drossen.Workbench;

/// <summary>Sees that nothing happens that never may while somebody plays.</summary>
internal sealed class Referee : IDisposable
{
    private const float LONGEST_STANDSTILL = 120, LOOK_TIME = 1, MOST_ASTRAY = 3, HIGHEST = 12;
    private const int MOST_GROWTH = 30;

    private (string Scene, int, int, int?) _deeds;
    private float _standstill, _nextLook;
    private readonly Dictionary<string, int> _kept = [];
    private Component? _stray;

    internal string? Fault { get; private set; }

    internal Referee()
    {
        Log.Written += Listen;
        EventManager.OnEnemyKilled.Add(Forget);
    }

    public void Dispose()
    {
        Log.Written -= Listen;
        EventManager.OnEnemyKilled.Remove(Forget);
    }

    /// <summary>Whoever is shot on his way out of the water may come back from the pool at once, and be on that way again.</summary>
    private void Forget(SceneObject killed)
    {
        if (IsAlive(_stray) && _stray.Object == killed)
            _stray = null;
    }

    private void Listen(LogLevel level, string text)
    {
        if (level >= LogLevel.Warning)
            Fault ??= text;
    }

    /// <summary>After each frame.</summary>
    internal void Look(Robot robot, float seconds)
    {
        var deeds = (Scenes.Current, GameData.LevelStats.Kills + DailyChallengeData.EnemiesKilled, robot.RoomActions, Spotted<AbstractBoss>.Now?.Life);
        _standstill = deeds == _deeds ? _standstill + seconds : 0;
        if (_standstill > LONGEST_STANDSTILL)
            Fault ??= "It gets no farther in " + Situation.Tell(robot);
        if (deeds.Current != _deeds.Scene && deeds.Current == "PreLevelScreen")
            Fault ??= FindGrowth();
        _deeds = deeds;
        if ((_nextLook -= Time.Delta) > 0)
            return;
        _nextLook = LOOK_TIME;
        Fault ??= FindStray();
    }

    /// <summary>What outlives a level must not become more and more. Pools may grow until they are large enough, views are made when they are first opened, and a part of the next level may stand behind the screen.</summary>
    private string? FindGrowth()
    {
        if (PlayerMain.Current == null)
            return null;        // no level has been played
        foreach (var root in Scenes.Roots.Where(root => !root.Name.EndsWith("Pool") && root.Get<InGameOverview>() == null && root.Get<LevelShape>() == null))
        {
            int count = root.AllBelow<Component>(inactive: true).Count;
            if (_kept.TryGetValue(root.Name, out int before) && count > before + MOST_GROWTH)
                return $"{root.Name} grows from level to level: {count} components after {before}";
            _kept[root.Name] = count;
        }
        return null;
    }

    /// <summary>Whoever stays where nobody can walk. Some come out of walls or over a ship's rail.</summary>
    private string? FindStray()
    {
        if (!Navigation.IsBuilt)
            return null;
        var before = _stray;
        _stray = Scenes.All<Component>().Find(one => one is PlayerMain or Agent { Enabled: true } or AbstractEnemy { Dead: false, _isRooted: false } && IsAstray(one));
        return IsAlive(_stray) && _stray == before ? $"{_stray.Object.Name} is outside the level, at {_stray.Transform.Position:0.0} of {Scenes.Current}" : null;
    }

    private static bool IsAstray(Component one)
    {
        var place = one.Transform.Position;
        return place.Y is < -7 or > HIGHEST || !Navigation.Nearest(place, MOST_ASTRAY, out _);
    }
}
