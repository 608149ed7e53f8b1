namespace Drossen;

/// Whoever is thrown where nobody can walk, over a rail, into a wall or through the floor, stands again beside where he stood before. So does whoever is jammed between things.
public sealed class Foothold : Component
{
    private const float LOOK_INTERVAL = 0.4f, GROUND_DISTANCE = 3, LONGEST_THROW = 25, LOWEST = -2, LEAST_STEP = 0.3f, NOOK = 2, ARM = 4;
    private const int ALL_WAYS = 0b1111;

    /// The second one with room on all sides.
    private Vector3? _last, _lastWide;
    private Vector3 _before, _nook;
    private bool _isAstray;
    /// A bit for each quarter into which he got no farther.
    private int _shutWays;

    protected override void OnCreate()
    {
        EventManager.OnLevelStart.Add(() => _last = _lastWide = null);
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
            if (Navigation.EdgeDistance(place) > 0)
                _lastWide = place;
            if (place.Y < LOWEST)       // whatever pressed him down there: from below no way leads back
                StandAgain(_last);
            else if (IsJammed(place))
                StandAgain(_lastWide ?? _last);
            else if (Navigation.Nearest(place, GROUND_DISTANCE, out var ground))
                (_last, _isAstray) = (ground, false);       // he himself may have stood half in a crate
            else if (!_isAstray)
                _isAstray = true;
            else if (_last is { } last && Vector3.Distance(last, place) < LONGEST_THROW)
                StandAgain(last);
        }
    }

    /// In a gap that is a little too narrow he tries all four ways in vain. Whoever leans against a wall has one that is free, and whoever is surrounded has to fight.
    private bool IsJammed(Vector3 place)
    {
        bool isHeld = Vector3.Distance(place, _before) < LEAST_STEP;
        _before = place;
        if (Vector3.Distance(place, _nook) > NOOK)
            (_nook, _shutWays) = (place, 0);
        else if (isHeld && Get<PlayerMovements>()!.WantedAngle is { } angle)
            _shutWays |= 1 << (int)MathF.Round((angle - GameData.globalCameraRotationY) / 90 + 8) % 4;
        if (_shutWays != ALL_WAYS || Physics.OverlapSphere(place, ARM, Layers.Mask("Enemies")) != null)
            return false;
        _shutWays = 0;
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
