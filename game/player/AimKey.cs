namespace Drossen;

/// The key that raises the gun: for as long as it is held, or from one tap to the next.
internal sealed class AimKey
{
    private const float LONGEST_TAP = 0.25f;

    private bool _isHeld, _lowers;
    private double _pressedAt;

    public bool IsOn { get; private set; }
    /// The gun was asked for by a tap, in this frame.
    public bool IsTapped { get; private set; }

    /// <param name="isUp">The gun, before this frame: what is up already, a tap lowers.</param>
    public void Read(bool isUp)
    {
        bool held = Input.Held("Aim");
        bool ends = _isHeld && !held;
        IsTapped = ends && !_lowers && Time.RealNow - _pressedAt < LONGEST_TAP;
        if (ends)
            IsOn = IsTapped;
        else if (Input.Pressed("Aim") || held && !_isHeld)       // it may have gone down in a pause
            (IsOn, _lowers, _pressedAt) = (true, isUp, Time.RealNow);
        _isHeld = held;
    }
}
