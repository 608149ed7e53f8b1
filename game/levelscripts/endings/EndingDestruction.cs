/*
 * Travel leads the camera through the points in their order: glide, zoom if the point asks for it,
 * call the point's action, stay. After the last point it hands over to LoseSignal. The routines
 * never move the camera itself. They change _position and _shakeOffset, and OnFrame adds the idle
 * circle and places the camera.
 */
namespace Drossen;

/// <summary>The last minute of the place, seen by an observer high above it. He goes from point to point, looks closer, and loses the picture.</summary>
public sealed partial class EndingDestruction : Component
{
    private const float IDLE_OFFSET_SPEED = 0.25f, IDLE_OFFSET_RADIUS = 15, ZOOM_STEP_DURATION = 0.25f;
    /// <summary>
    /// Each step goes down 35 units in the scene and 525 metres on the display, which makes 15
    /// metres a unit.
    /// </summary>
    private const int ZOOM_STEP_INCR = 35, ZOOM_STEP_METRES = 525;

    internal SceneObject _cameraObject = null!;
    internal List<EndingDestructionCameraPoint> _cameraPoints = [];
    internal AudioSource _backgroundAudiosource = null!, _audioSource = null!;

    private Vector3 _position, _shakeOffset;
    private float _idleAngle;

    protected override void OnCreate()
    {
        _digitalNoise.Enabled = _blackScreen.Enabled = false;
        // Starts above the first point at the height that the camera was given, so the first glide
        // covers no distance.
        _position = Above(_cameraPoints[0], _cameraObject.Transform.Position.Y);
        WriteAltitude(_altitude);
    }

    protected override void OnStart()
    {
        // Looks among inactive objects too, so that a camera that is switched off is also removed.
        Scenes.First<InGameMainCamera>(inactive: true)?.Object.Destroy();
        MonitorOverlay.Instance.HideBlackScreen();
        _recording = Run(CountRecordingTime());
        _data = Run(ReceiveData());
        SfxManager.Instance.Play(_backgroundAudiosource, "UI/ending-destruction-background");
        SfxManager.Instance.PlayOneShot(_backgroundAudiosource, "UI/ending-destruction-transmission", 0.25f);
        Run(Travel());
    }

    /// <summary>He never holds quite still, whatever happens below.</summary>
    protected override void OnFrame()
    {
        // Runs on real time, so the drift goes on when game time is slowed or halted. A full
        // circle takes about 25 seconds.
        _idleAngle += IDLE_OFFSET_SPEED * Time.RealDelta;
        var idle = new Vector3(MathF.Cos(_idleAngle), 0, MathF.Sin(_idleAngle)) * IDLE_OFFSET_RADIUS;
        _cameraObject.Transform.Position = _position + idle + _shakeOffset;
    }

    private static Vector3 Above(EndingDestructionCameraPoint point, float height) => point.Transform.Position with { Y = height };

    private IEnumerator<Wait> Travel()
    {
        foreach (var point in _cameraPoints)
        {
            yield return Wait.For(GlideTo(point));
            // Zoom ends with a descent even for zero steps, so points without steps must skip it.
            // They skip the wait before it as well.
            if (point._zoomSteps > 0)
            {
                yield return Wait.Seconds(point._waitBeforeZoom);
                yield return Wait.For(Zoom(point._zoomSteps));
            }
            point._seen?.Invoke();
            yield return Wait.Seconds(point._stayDuration);
        }
        LoseSignal();
    }

    private IEnumerator<Wait> GlideTo(EndingDestructionCameraPoint point)
    {
        // The end takes the present height, so what earlier zooms have gone down is kept on the
        // way to the next point.
        var (start, end) = (_position, Above(point, _position.Y));
        // The starting values are kept so that every frame reckons from them, and rounding to
        // whole numbers does not add up.
        var (latitude, longitude) = (_latitude, _longitude);
        if (point._reachDuration > 0)
            SfxManager.Instance.Play(_audioSource, "UI/in-game-map-pan", loop: true, ignoreTimeScale: true);
        yield return Wait.For(Change.Over(point._reachDuration, t =>
        {
            _position = Vector3.Lerp(start, end, t);
            _latitude = latitude + (int)((end.Z - start.Z) * COORDS_PER_UNIT * t);
            // Longitude grows as X falls, hence start minus end. Going from X = 5 to X = 2 adds
            // 3000, which is 3 arc seconds.
            _longitude = longitude + (int)((start.X - end.X) * COORDS_PER_UNIT * t);
            WriteCoords(_latitude, _longitude);
        }));
        _audioSource.Stop();
    }

    /// <summary>Step by step, as a lens turret clicks. The first step only clicks.</summary>
    private IEnumerator<Wait> Zoom(int steps)
    {
        // Three steps click at 0, 0.25 and 0.5 seconds and descend at 0.25, 0.5 and 0.75. The
        // descent after the loop belongs to the last click, and together they make 105 units.
        for (int step = 0; step < steps; step++)
        {
            if (step > 0)
                Descend();
            SfxManager.Instance.PlayOneShot(_audioSource, "UI/ending-destruction-zoom", 0.1f);
            yield return Wait.Seconds(ZOOM_STEP_DURATION);
        }
        Descend();
    }

    private void Descend()
    {
        _position.Y -= ZOOM_STEP_INCR;
        _altitude -= ZOOM_STEP_METRES;
        WriteAltitude(_altitude);
    }
}
