namespace Drossen;

/// <summary>The lids and the ball between them. How far they open warns of the next attack.</summary>
public sealed class GiantEyeLids : Component
{
    internal const float SHUT = 0, SQUINT = 0.3f, SLACK = 0.45f, WATCHFUL = 0.8f, WIDE = 1.15f;
    private const float ANGLE = 74, SPEED = 9, BLINK = 0.12f, RAISED = 52;

    internal SceneObject _upper = null!, _lower = null!;
    private float _open;
    private Countdown _blinking, _awake;

    /// <summary>How far they open.</summary>
    internal float Open { get; set; }
    /// <summary>About the axis on which it rolls; at 0 it looks up a little, so that one sees it from above.</summary>
    internal float Spin { get; set; }

    protected override void OnFrame()
    {
        if (!_awake.IsRunning)
        {
            _blinking.Start(BLINK);
            _awake.Start(Rng.Range(1.5f, 5));
        }
        float wish = _blinking.IsRunning && Open == WATCHFUL ? SHUT : Open;
        _open += (wish - _open) * Math.Min(1, SPEED * (wish < _open ? 2 : 1) * Time.Delta);
        _upper.Transform.LocalAngles = new(-ANGLE * _open, 0, 0);
        _lower.Transform.LocalAngles = new(ANGLE * _open, 0, 180);
        Transform.LocalAngles = new(Spin - RAISED, 0, 0);
    }
}
