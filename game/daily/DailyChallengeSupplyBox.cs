/*
 * Drops a crate in from above and takes it away again. OnEnable resets the parts and runs Land,
 * which shrinks the indicator, lets the object fall, then enables the collider and borrows a
 * timer. When that timer completes, the box is emptied and goes back to MiscPool. OnDisable
 * returns the timer to its own pool.
 */
namespace Drossen;

/// <summary>Falls from the sky and goes after a while, or as soon as it is empty.</summary>
public sealed class DailyChallengeSupplyBox : Crate
{
    internal const string NAME = "DailyChallengeSupplyBox";
    private const float AUTODESTROY_DELAY = 20, AUTODESTROY_DELAY_AFTER_EMPTY = 2.3f, OBJECT_START_Y = 80, WARNING_DURATION = 0.25f, OBJECT_FALL_DURATION = 0.4f, CRASH_VOLUME = 2;

    internal SceneObject _fallIndicator = null!, _fallingObject = null!, _crater = null!;
    internal BoxCollider _boxCollider = null!;
    internal ParticleSystem _smokePS = null!;
    private readonly Vector3 _fallingObjectStartPosition = new(0, OBJECT_START_Y, 0);
    private Vector3 _circleStartScale;
    private TimerNotification? _timerNotification;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Read once at creation, because Land leaves the indicator at scale zero and the next use
        // needs its full size.
        _circleStartScale = _fallIndicator.Transform.LocalScale;
    }

    protected override void OnEnable()
    {
        _crater.Active = _boxCollider.Enabled = _fallingObject.Active = false;
        _fallingObject.Transform.LocalPosition = _fallingObjectStartPosition;
        _fallingObject.Transform.LocalRotation = Quaternion.Identity;
        Run(Land());
    }

    private IEnumerator<Wait> Land()
    {
        for (float t = 0; t < 1; t += Time.Delta / WARNING_DURATION)
        {
            _fallIndicator.Transform.LocalScale = Vector3.Lerp(_circleStartScale, Vector3.Zero, t);
            yield return Wait.Frame;
        }
        // The loop leaves before drawing t = 1. With frames of 0.1 seconds, t is 0, 0.4 and 0.8,
        // so a fifth of the size would remain.
        _fallIndicator.Transform.LocalScale = Vector3.Zero;
        _fallingObject.Active = true;
        for (float t = 0; t < 1; t += Time.Delta / OBJECT_FALL_DURATION)
        {
            _fallingObject.Transform.LocalPosition = Easing.VectorEaseInExpo(_fallingObjectStartPosition, Vector3.Zero, t);
            yield return Wait.Frame;
        }
        _fallingObject.Transform.LocalPosition = Vector3.Zero;
        WarnedStrike.Crash(Transform.Position, _fallingObject, _crater, _smokePS, CRASH_VOLUME);
        // Off until now, so that nothing collides with the box at its landing place during the
        // fall.
        _boxCollider.Enabled = true;
        _timerNotification = TimerNotificationsPool.Instance.GetFromPool();
        _timerNotification.OnTimerComplete.Add(OnAutodestroyTimerComplete);
        StartAutoDestroyCountdown(AUTODESTROY_DELAY);
    }

    /// <summary>
    /// Does nothing while there is no timer, that is before landing and after OnDisable.
    /// </summary>
    private void StartAutoDestroyCountdown(float delay) => _timerNotification?.Init(delay, Object);

    /// <summary>The contents are not adapted to the player: they are the same for everybody on that day.</summary>
    internal override void LookInside() { }

    protected override void CloseLid()
    {
        base.CloseLid();
        if (Empty)
            StartAutoDestroyCountdown(AUTODESTROY_DELAY_AFTER_EMPTY);
    }

    private void OnAutodestroyTimerComplete()
    {
        _items.Clear();
        // The viewer may be showing another crate, which must stay open.
        if (LootViewer.Instance.Owner == this)
            LootViewer.Instance.Hide();
        _searching = false;
        MiscPool.Instance.AddToPool(Object);
    }

    protected override void OnDisable()
    {
        // There is no timer yet if the box is disabled before it has landed.
        if (_timerNotification != null && IsAlive(_timerNotification))
            TimerNotificationsPool.Instance.AddToPool(_timerNotification);
        _timerNotification = null;
    }
}
