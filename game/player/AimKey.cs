namespace Drossen;

/// <summary>The key that raises the gun. Holding it aims until it is released; a tap aims until the next tap.</summary>
internal sealed class AimKey
{
    private const float LONGEST_TAP = 0.25f;

    private bool _isHeld, _lowers;
    private double _pressedAt;

    public bool IsOn { get; private set; }

    /// <param name="isUp">Whether the gun was raised before this frame: then a tap lowers it.</param>
    public void Read(bool isUp)
    {
        bool held = Input.Held("Aim");
        bool ends = _isHeld && !held;
        bool isTap = ends && !_lowers && Time.RealNow - _pressedAt < LONGEST_TAP;
        if (ends)
            IsOn = isTap;
        else if (Input.Pressed("Aim") || held && !_isHeld)       // it may have gone down in a pause
            (IsOn, _lowers, _pressedAt) = (true, isUp, Time.RealNow);
        _isHeld = held;
    }
}
