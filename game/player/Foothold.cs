namespace Drossen;

/// Puts the player back near his last safe place when something has thrown him where nobody can walk: over a rail, into a wall, through the floor.
public sealed class Foothold : Component
{
    private const float LOOK_INTERVAL = 0.4f, GROUND_DISTANCE = 3, LONGEST_THROW = 25, LOWEST = -2;

    private Vector3? _last;
    private bool _isAstray;

    protected override void OnCreate()
    {
        EventManager.OnLevelStart.Add(() => _last = null);
        Run(Look());
    }

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            yield return Wait.Seconds(LOOK_INTERVAL);
            if (!Navigation.IsBuilt || GameData.IsPlayHeld || PlayerMain.Current?.playerMovements is not { usingTurret: false, IsSeated: false })
                continue;
            var place = Transform.Position;
            if (place.Y < LOWEST)       // below the floor: he can't get back by himself
                StandAgain();
            else if (Navigation.Nearest(place, GROUND_DISTANCE, out var ground))
                (_last, _isAstray) = (ground, false);       // not his own position, which may be half inside a crate
            else if (!_isAstray)
                _isAstray = true;
            else if (_last is { } last && Vector3.Distance(last, place) < LONGEST_THROW)
                StandAgain();
        }
    }

    private void StandAgain()
    {
        if (_last is not { } last)
            return;
        Get<Body>()!.Stop();
        Transform.Position = Navigation.Nearest(last, GROUND_DISTANCE, out var ground) ? ground : last;
    }
}
