namespace Drossen;

/// <summary>A fan that blows dust into a tunnel.</summary>
public sealed class TunnelVent : RotatingFan
{
    internal ParticleSystem _dust = null!;

    /// <summary>At full speed it blows as its recipe says.</summary>
    private const float FULL_SPEED = 400;

    protected override void OnCreate()
    {
        base.OnCreate();
        _dust.SpeedFactor = _fanSpeed / FULL_SPEED;
    }
}
