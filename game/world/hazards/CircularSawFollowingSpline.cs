/*
 * Drives a blade along a spline and hurts those near it. OnCreate builds the spline from _way
 * before anything else, since the edge lines and the carriage's first place are read from it. Act
 * then moves the carriage by calling Run, which also measures the speed and calls Cut for the
 * blade's spin and the damage. Threatens reads the speed that Run left behind to judge where the
 * blade will be shortly.
 */
namespace Drossen;

/// <summary>A saw blade that moves on a rail, to and fro or in a circle. It stops while it is out of sight.</summary>
public sealed class CircularSawFollowingSpline : SeenProp, IHazard
{
    private const int EDGE_POINTS = 12;
    private const float DAMAGE_PER_SECOND = 450, CHECK_VICTIMS_INTERVAL = 0.25f, AHEAD = 0.7f;

    internal SceneObject _carriage = null!, _saw = null!;
    /// <summary>Right, up and ahead for each point of its rail.</summary>
    internal List<float> _way = [];
    internal float _damageRadius = 2.9f, _bladeRotationSpeed = 900, _pathDuration = 3, _pathEndPause = 1.2f;
    internal bool _pingPong = true;
    /// <summary>Where it is on its way, 0 to 1.</summary>
    internal float _splinePerc;
    internal List<Tube> _rails = [];
    /// <summary>Lines on the floor that show how far it reaches to each side.</summary>
    internal Tube _leftEdge = null!, _rightEdge = null!;
    internal ParticleSystem _sparks = null!;
    internal AudioSource _audioSource = null!;
    private Spline _spline = null!;
    private Vector3 _speed;
    private Countdown _betweenCuts;

    protected override void OnCreate()
    {
        _spline = new(_way);
        _rails.ForEach(rail => rail.Way = _way);
        (_leftEdge.Way, _rightEdge.Way) = (Beside(-_damageRadius), Beside(_damageRadius));
        _carriage.Transform.LocalPosition = _spline.At(_splinePerc);
        WaitToBeSeen();
    }

    private List<float> Beside(float distance)
    {
        List<float> way = [];
        for (int i = 0; i <= EDGE_POINTS; i++)
        {
            // The direction comes from points half a step before and after, so the first and last
            // samples lie slightly outside 0 to 1, at about -0.04 and 1.04.
            Vector3 place = _spline.At((float)i / EDGE_POINTS), ahead = Vector3.Normalize(_spline.At((i + 0.5f) / EDGE_POINTS) - _spline.At((i - 0.5f) / EDGE_POINTS));
            // Swapping X and Z with one sign changed gives the right-hand side: heading along +Z,
            // a distance of 2.9 shifts X by +2.9, and -2.9 goes left.
            way.AddRange([place.X + ahead.Z * distance, place.Y, place.Z - ahead.X * distance]);
        }
        return way;
    }

    protected override IEnumerator<Wait> Act()
    {
        while (true)
        {
            // Going to and fro, only an exact 0 leads outward; from any other share, such as 0.4,
            // it heads back to 0.
            float start = _splinePerc, end = !_pingPong || start == 0 ? 1 : 0;
            _sparks.Play();
            for (float t = 0; t < 1; t += Time.Delta / _pathDuration)
            {
                Run(start + t * (end - start));
                yield return Wait.Frame;
            }
            // The loop ends short of t = 1, so this sets the exact end that the comparison with 0
            // relies on. A circle starts again at 0, or its next lap would have no way left.
            Run(_pingPong ? end : 0);
            if (!_pingPong)
                continue;
            _sparks.Stop();
            // While it rests, Threatens must not look ahead along the old movement.
            _speed = default;
            for (float rest = _pathEndPause; rest > 0; rest -= Time.Delta)
            {
                Cut();
                yield return Wait.Frame;
            }
        }
    }

    private void Run(float share)
    {
        var last = _carriage.Transform.Position;
        _splinePerc = share;
        _carriage.Transform.LocalPosition = _spline.At(share);
        // A frame without elapsed time would divide by zero, so the last speed stays.
        if (Time.Delta > 0)
            _speed = (_carriage.Transform.Position - last) / Time.Delta;
        Cut();
    }

    private void Cut()
    {
        _saw.Transform.Turn(0, 0, _bladeRotationSpeed * Time.Delta);
        if (_betweenCuts.IsRunning)
            return;
        _betweenCuts.Start(CHECK_VICTIMS_INTERVAL);
        foreach (var victim in Victims.Within(_carriage.Transform.Position, _damageRadius))
        {
            // 450 * 0.25 is 112.5, which rounds to the even 112 for each cut.
            victim.Take(new((int)MathF.Round(DAMAGE_PER_SECOND * CHECK_VICTIMS_INTERVAL), _carriage.Transform.Position, IsForced: true, CountsForAccuracy: true, Cause: GameData.Locale.deathByMachine));
            SfxManager.Instance.PlayOneShot(_audioSource, "Environment/saw-cuts");
        }
    }

    public bool Threatens(Vector3 place)
    {
        var saw = _carriage.Transform.Position;
        var way = _speed * AHEAD;
        // Finds the point nearest to the place on the stretch covered in the next 0.7 seconds.
        // Without movement the stretch has no length to divide by, so the blade's own position
        // counts.
        float along = way == default ? 0 : Math.Clamp(Vector3.Dot(place - saw, way) / way.LengthSquared(), 0, 1);
        return Vector3.Distance(saw + way * along, place with { Y = saw.Y }) < _damageRadius + 1.5f;
    }
}
