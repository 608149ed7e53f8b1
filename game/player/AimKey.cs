namespace Drossen;

/// The key that raises the gun: for as long as it is held, or from one tap to the next.
internal sealed class AimKey
{
    private const float LONGEST_TAP = 0.25f;

    private bool _isHeld, _lowers;
    private double _pressedAt;

    public bool IsOn { get; private set; }

    /// <param name="isUp">The gun, before this frame: what is up already, a tap lowers.</param>
    public void Read(bool isUp)
    {
        bool held = Input.Held("Aim");
        if (Input.Pressed("Aim") || held && !_isHeld)       // it may have gone down in a pause
            (IsOn, _lowers, _pressedAt) = (true, isUp, Time.RealNow);
        else if (_isHeld && !held)
            IsOn = !_lowers && Time.RealNow - _pressedAt < LONGEST_TAP;
        _isHeld = held;
    }
}
