namespace Drossen;

/// <summary>Lights up as soon as the system has so much power: the room shows what its consoles do.</summary>
public sealed class SSLWPowerMark : Component
{
    internal int _power;
    internal Renderer _ring = null!;
    internal Light _light = null!;
    private bool? _isReached;

    protected override void OnFrame()
    {
        bool isReached = Level9.SslwPower >= _power;
        if (_isReached == isReached)
            return;
        _isReached = _light.Enabled = isReached;
        _ring.Material = !isReached ? null : _power > Level9.ENOUGH_POWER ? SharedMaterials.LampLockedMaterial : SharedMaterials.EnvironmentMaterialEmissiveBlue;
    }
}
