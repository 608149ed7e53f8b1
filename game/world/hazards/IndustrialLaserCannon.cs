namespace Drossen;

/// <summary>A beam that moves about a room and burns whatever it meets first. Any of its switches ends it for good.</summary>
public abstract class IndustrialLaserCannon : MountedLaser, IHazard
{
    private const float BRING_TO_SPEED_TIME = 3, LIGHT_INTENSITY = 2, LIGHT_CHANGE_DURATION = 0.5f;

    internal Light _pointLight = null!;
    internal List<BaseSwitch> _switchesListened = [];
    /// <summary>When it pauses first, and until when: `2,5` is on for 2 seconds, off for 2, on for 3, off for 2… Without any it never does.</summary>
    internal List<float> _pauseRanges = [];
    internal float _speed;
    protected float _currentSpeed;
    private Routine? _pauses, _speeding, _lighting;

    public bool LaserOn { get; private set; }

    protected override void OnCreate() => _switchesListened.ForEach(listened => listened.OnSwitchStateChange.Add(OnSwitchStateChange));

    protected override void OnStart()
    {
        base.OnStart();
        SetLaser(true);
        _speeding = Run(BringToSpeed(_speed));
        if (_pauseRanges.Count > 0)
            _pauses = Run(Pause());
    }

    private void OnSwitchStateChange()
    {
        Stop(_pauses);
        Stop(_speeding);
        _speeding = Run(BringToSpeed(0));
        SetLaser(false);
    }

    private void SetLaser(bool on)
    {
        LaserOn = on;
        if (on)
            _laser.PullTrigger();
        else
            _laser.ReleaseTrigger();
        Stop(_lighting);
        float start = _pointLight.Intensity, end = on ? LIGHT_INTENSITY : 0;
        _lighting = Run(Change.Over(LIGHT_CHANGE_DURATION, t => _pointLight.Intensity = start + t * (end - start)));
    }

    private IEnumerator<Wait> BringToSpeed(float speed)
    {
        float start = _currentSpeed;
        return Change.Over(BRING_TO_SPEED_TIME, t => _currentSpeed = Easing.EaseOutSine(start, speed, t));
    }

    private IEnumerator<Wait> Pause()
    {
        float first = _pauseRanges[0], later = _pauseRanges.Count > 1 ? _pauseRanges[1] - first : first;
        yield return Wait.Seconds(first);
        while (true)
        {
            SetLaser(false);
            yield return Wait.Seconds(first);
            SetLaser(true);
            yield return Wait.Seconds(later);
        }
    }

    protected override void OnFrame()
    {
        if (_currentSpeed > 0)
            Move(_currentSpeed * Time.Delta);
    }

    /// <param name="way">Degrees, or units.</param>
    protected abstract void Move(float way);

    public bool Threatens(Vector3 place) => LaserOn && IsInLine(place);
}
