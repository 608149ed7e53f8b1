namespace Drossen.Workbench;

/// Sees that nothing happens that never may while somebody plays.
internal sealed class Referee : IDisposable
{
    private const float LONGEST_STANDSTILL = 120, LOOK_TIME = 0.5f, MOST_ASTRAY = 3, HIGHEST = 12;
    private const int MOST_GROWTH = 30;

    private (string Scene, int, int) _deeds;
    private float _standstill, _nextLook;
    private int _kept;

    internal string? Fault { get; private set; }

    internal Referee() => Log.Written += Listen;

    public void Dispose() => Log.Written -= Listen;

    private void Listen(LogLevel level, string text)
    {
        if (level == LogLevel.Error)
            Fault ??= text;
    }

    /// After each frame.
    internal void Look(Robot robot, float seconds)
    {
        var deeds = (Scenes.Current, GameData.levelStats.kills, robot.Deeds);
        _standstill = deeds == _deeds ? _standstill + seconds : 0;
        if (_standstill > LONGEST_STANDSTILL)
            Fault ??= $"It gets no farther in {Scenes.Current}: {robot.Doing}";
        if (deeds.Current != _deeds.Scene && deeds.Current == "PreLevelScreen")
            Fault ??= FindGrowth();
        _deeds = deeds;
        if ((_nextLook -= seconds) > 0)
            return;
        _nextLook = LOOK_TIME;
        Fault ??= FindStray();
    }

    /// What outlives a level must not become more and more. Pools may grow until they are large enough, views are made when they are first opened, and a part of the next level may stand behind the screen.
    private string? FindGrowth()
    {
        if (PlayerMain.Current == null)
            return null;        // no level has been played
        int before = _kept;
        _kept = Scenes.Roots.Where(root => !root.Name.EndsWith("Pool") && root.Get<InGameOverview>() == null && root.Get<LevelShape>() == null).Sum(root => root.AllBelow<Component>(inactive: true).Count);
        return before > 0 && _kept > before + MOST_GROWTH ? $"Each level leaves more behind: {_kept} components after {before}" : null;
    }

    /// Whoever is where nobody can walk.
    private static string? FindStray()
    {
        if (!Navigation.IsBuilt)
            return null;
        if (PlayerMain.Current is { Object.IsActive: true } player && IsAstray(player))
            return Tell(player);
        foreach (var enemy in Scenes.All<AbstractEnemy>())
            if (enemy.life > 0 && IsAstray(enemy))
                return Tell(enemy);
        foreach (var agent in Scenes.All<Agent>())
            if (agent.Enabled && IsAstray(agent))      // the dead may fall anywhere
                return Tell(agent);
        return null;
    }

    private static bool IsAstray(Component one)
    {
        var place = one.Transform.Position;
        return place.Y is < -1 or > HIGHEST || !Navigation.Nearest(place, MOST_ASTRAY, out _);
    }

    private static string Tell(Component one) => $"{one.Object.Name} is outside the level, at {one.Transform.Position:0.0} by {one.Object.Root.Name} in {Scenes.Current}";
}
