namespace Drossen;

/// <summary>A wide double door that stands open until somebody has walked in.</summary>
public abstract class TriggeredDoor : Component
{
    private const float OPEN_CLOSE_DURATION = 1, CLOSE_DELAY = 0, OPENING_RANGE = 9;

    internal SceneObject _doorLeft = null!, _doorRight = null!;
    /// <summary>Shut, it is no way for anybody.</summary>
    internal Obstacle _obstacle = null!;
    /// <summary>Keeps the player inside from the moment when the door begins to shut: outside he could never get back in.</summary>
    internal Collider _threshold = null!;
    private Vector3 _originalPositionLeft, _originalPositionRight;
    private Routine? _openRoutine, _closeRoutine;

    protected override void OnCreate()
    {
        _originalPositionLeft = _doorLeft.Transform.LocalPosition;
        _originalPositionRight = _doorRight.Transform.LocalPosition;
        Open();
    }

    /// <summary>At once, without a sound.</summary>
    public void Open() => Open(immediate: true, 0);

    protected void Open(bool immediate, float delay)
    {
        Stop(_openRoutine);
        _openRoutine = Run(Slide(OPENING_RANGE, immediate, delay));
    }

    public void Close()
    {
        Stop(_closeRoutine);
        _closeRoutine = Run(Slide(0, immediate: false, CLOSE_DELAY));
    }

    private IEnumerator<Wait> Slide(float range, bool immediate, float delay)
    {
        yield return Wait.Seconds(delay);
        _threshold.Enabled = range == 0;
        if (!immediate)
        {
            SfxManager.Instance.PlayOneShot(GlobalAudioSources.Instance.Generic, "Environment/big-door-open-close");
            EventManager.OnShakeRequest.Dispatch(0.25f, 1.25f);
        }
        var (left, right) = (_doorLeft.Transform, _doorRight.Transform);
        var (fromLeft, fromRight) = (left.LocalPosition, right.LocalPosition);
        var toLeft = _originalPositionLeft - Vector3.UnitX * range;
        var toRight = _originalPositionRight + Vector3.UnitX * range;
        for (float t = 0; t < 1; t += immediate ? 1 : Time.Delta / OPEN_CLOSE_DURATION)
        {
            left.LocalPosition = Vector3.Lerp(fromLeft, toLeft, t);
            right.LocalPosition = Vector3.Lerp(fromRight, toRight, t);
            yield return Wait.Frame;
        }
        (left.LocalPosition, right.LocalPosition) = (toLeft, toRight);
        _obstacle.Enabled = range == 0;
    }
}
