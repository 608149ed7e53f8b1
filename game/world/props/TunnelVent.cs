namespace Drossen;

/// A fan that blows dust into a tunnel.
public sealed class TunnelVent : RotatingFan
{
    internal ParticleSystem _dust = null!;

    /// At full speed it blows as its recipe says.
    private const float FULL_SPEED = 400;

    protected override void OnCreate()
    {
        base.OnCreate();
        _dust.SpeedFactor = _fanSpeed / FULL_SPEED;
    }
}
