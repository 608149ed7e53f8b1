namespace Drossen;

/// A lamp that fails for a moment again and again while somebody can see it.
public sealed class MalfunctioningLight : Component
{
    internal Light _light = null!;
    internal VisibleInvisibleTrigger _visibleInvisibleTrigger = null!;
    /// Its second material is what glows.
    internal Renderer? _lamp;
    private readonly Material?[] _lit = [null, null], _dark = [null, null];
    private Routine? _switchOnOff;

    protected override void OnCreate()
    {
        _dark[1] = GameData.blackMaterial;
        _visibleInvisibleTrigger.OnCustomBecameVisible.Add(() => _switchOnOff = Run(SwitchOnOff()));
        _visibleInvisibleTrigger.OnCustomBecameInvisible.Add(() => Stop(_switchOnOff));
    }

    private IEnumerator<Wait> SwitchOnOff()
    {
        while (true)
        {
            yield return Wait.Seconds(Rng.Range(0.3f, 1));
            Switch(false);
            yield return Wait.Seconds(Rng.Range(0.05f, 0.2f));
            Switch(true);
        }
    }

    private void Switch(bool on)
    {
        _light.Enabled = on;
        if (_lamp != null)
            _lamp.Materials = on ? _lit : _dark;
    }
}
