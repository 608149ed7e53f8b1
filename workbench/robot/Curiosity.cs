namespace Drossen.Workbench;

/// <summary>Now and then the robot looks at the map or into the menu, as people do. It moves about in every view, and buys in shops.</summary>
internal sealed class Curiosity(Hands hands)
{
    private const float REST = 40, BROWSING_TIME = 2;

    private static readonly Key[] _steps = [Key.Up, Key.Down, Key.Left, Key.Right];
    private float _time, _next = REST, _browsed;

    internal void Frame(float seconds) => _time += seconds;

    internal bool Open()
    {
        if (_time < _next)
            return false;
        _next = _time + REST;
        return hands.Tap(Rng.Chance(0.5f) ? Key.Tab : Key.Escape);
    }

    /// <summary>False when it has seen enough.</summary>
    internal bool Browse(float seconds)
    {
        _browsed += seconds;
        if (_browsed > BROWSING_TIME)
            return false;
        hands.Tap(Rng.Pick(_steps), 0.2f);
        if ((object?)GameData.CurrentOverview is UpgradesView)
            hands.Tap(Key.Enter, 0.5f);
        return true;
    }

    internal void Rest() => _browsed = 0;
}
