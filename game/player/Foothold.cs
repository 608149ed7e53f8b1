namespace Drossen;

/// <summary>Puts the player back near his last safe place when something has thrown him where nobody can walk (over a rail, into a wall, through the floor), or when he is jammed between things.</summary>
public sealed class Foothold : Component
{
    private const float LOOK_INTERVAL = 0.4f, GROUND_DISTANCE = 3, LONGEST_THROW = 25, LOWEST = -2, LEAST_STEP = 0.3f, NOOK = 2, ENEMY_DISTANCE = 4;
    private const int ALL_WAYS = 0b1111;

    /// <summary>The last place on walkable ground, and the last one that was not close to a wall.</summary>
    private Vector3? _last, _lastOpen;
    private bool _isAstray;

    private Vector3 _before, _nook;
    /// <summary>Directions of the keys in which he got no farther since he came to this nook: one bit for each of the four.</summary>
    private int _blockedWays;

    protected override void OnCreate()
    {
        EventManager.OnLevelStart.Add(() => _last = _lastOpen = null);
        Run(Look());
    }

    private IEnumerator<Wait> Look()
    {
        while (true)
        {
            yield return Wait.Seconds(LOOK_INTERVAL);
            if (!Navigation.IsBuilt || GameData.IsPlayHeld || PlayerMain.Current?.PlayerMovements is not { UsingTurret: false, IsSeated: false })
                continue;
            var place = Transform.Position;
            if (Navigation.EdgeDistance(place) > 0)
                _lastOpen = place;
            if (place.Y < LOWEST)       // below the floor: he can't get back by himself
                StandAgain(_last);
            else if (IsJammed(place))
                StandAgain(_lastOpen ?? _last);
            else if (Navigation.Nearest(place, GROUND_DISTANCE, out var ground))
                (_last, _isAstray) = (ground, false);       // not his own position, which may be half inside a crate
            else if (!_isAstray)
                _isAstray = true;
            else if (_last is { } last && Vector3.Distance(last, place) < LONGEST_THROW)
                StandAgain(last);
        }
    }

    /// <summary>A blow or a dash may press him into a gap that is a little too narrow for him. He is jammed when he has tried all four directions in vain, and no enemy stands in his way.</summary>
    private bool IsJammed(Vector3 place)
    {
        bool isHeld = Vector3.Distance(place, _before) < LEAST_STEP;
        _before = place;
        if (Vector3.Distance(place, _nook) > NOOK)
            (_nook, _blockedWays) = (place, 0);
        else if (isHeld && Get<PlayerMovements>()!.WantedAngle is { } angle)
            _blockedWays |= 1 << (int)MathF.Round((angle - GameData.GlobalCameraRotationY) / 90 + 8) % 4;
        if (_blockedWays != ALL_WAYS || Physics.OverlapSphere(place, ENEMY_DISTANCE, Layers.Mask("Enemies")) != null)
            return false;
        _blockedWays = 0;
        return true;
    }

    private void StandAgain(Vector3? there)
    {
        if (there is not { } last)
            return;
        Get<Body>()!.Stop();
        Transform.Position = Navigation.Nearest(last, GROUND_DISTANCE, out var ground) ? ground : last;
    }
}
