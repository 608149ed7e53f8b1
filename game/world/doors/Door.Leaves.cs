namespace Drossen;

/// <summary>How its two leaves move.</summary>
public partial class Door
{
    public enum Way { SLIDE, SINK, SWING }

    private const float SHAKE_FORCE = 0.25f, SWING_ANGLE = 96;

    internal SceneObject _doorLeft = null!, _doorRight = null!;
    /// <summary>Apart, into the ground, or like a gate.</summary>
    internal Way _way;
    internal float _openingRange, _openCloseDuration = 1;
    private Vector3 _originalPositionLeft, _originalPositionRight;
    /// <summary>0 is shut, 1 open.</summary>
    private float _gap;
    /// <summary>Gates swing away from who opens them.</summary>
    private float _ahead = 1;
    private Routine? _move;

    private void StartOpening(bool immediate = false)
    {
        if (Status == State.OPEN)
            return;
        Status = State.OPEN;
        Start(Open(immediate));
    }

    private void StartClosing()
    {
        if (Status == State.CLOSED)
            return;
        Status = State.CLOSED;
        Start(Close());
    }

    /// <summary>Starts a movement from the present position of the leaves.</summary>
    private void Start(IEnumerator<Wait> movement)
    {
        Stop(_move);
        _move = Run(movement);
    }

    protected virtual IEnumerator<Wait> Open(bool immediate)
    {
        if (!immediate)
            Sound();
        return Move(1, immediate ? 0 : _openCloseDuration, Easing.EaseOutExpo);
    }

    protected virtual IEnumerator<Wait> Close()
    {
        yield return Wait.Frame;
        Sound();
        yield return Wait.For(Move(0, _openCloseDuration, Easing.EaseInOutExpo));
    }

    private void Sound()
    {
        SfxManager.Instance.PlayOneShot(_audioSource, _audioClipName);
        if (_shakeCamera)
            EventManager.OnShakeRequest.Dispatch(SHAKE_FORCE, _openCloseDuration + 0.25f);
    }

    private IEnumerator<Wait> Move(float to, float duration, Func<float, float, float, float> ease)
    {
        float from = _gap;
        for (float t = 0; t < 1 && duration > 0; t += Time.Delta / duration)
        {
            Part(ease(from, to, t));
            yield return Wait.Frame;
        }
        Part(to);
    }

    private void Part(float gap)
    {
        _gap = gap;
        Place(_doorLeft, _originalPositionLeft, -1);
        Place(_doorRight, _originalPositionRight, 1);
    }

    /// <param name="side">To its right or left.</param>
    private void Place(SceneObject leaf, Vector3 shut, float side)
    {
        float range = _openingRange * _gap;
        leaf.Transform.LocalPosition = shut + _way switch
        {
            Way.SLIDE => new(range * side, 0, 0),
            Way.SINK => new(0, -range, 0),
            _ => Swing(leaf, side),
        };
        // What slides pushes people aside until it is in the wall, where it would push them through; what swings or sinks would crush them.
        leaf.Get<Collider>()!.Enabled = _way == Way.SLIDE ? _gap < 1 : _gap == 0;
    }

    /// <summary>About its outer edge.</summary>
    private Vector3 Swing(SceneObject leaf, float side)
    {
        float angle = SWING_ANGLE * _gap * side * _ahead;
        leaf.Transform.LocalAngles = new(0, (side < 0 ? 180 : 0) + angle, 0);
        var (sin, cos) = Angle.SinCos(angle);
        return new Vector3(side * (1 - cos), 0, side * sin) * _openingRange;
    }
}
