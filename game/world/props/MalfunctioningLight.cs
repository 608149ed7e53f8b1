namespace Drossen;

/// <summary>A lamp that fails for a moment again and again while somebody can see it.</summary>
public class MalfunctioningLight : SeenProp
{
    internal Light _light = null!;
    /// <summary>Its second material is what glows.</summary>
    internal Renderer? _lamp;
    private readonly Material?[] _lit = [null, null], _dark = [null, SharedMaterials.BlackMaterial];

    protected override void OnCreate() => WaitToBeSeen();

    protected override IEnumerator<Wait> Act()
    {
        for (bool on = false; ; on = !on)
        {
            yield return Wait.Seconds(on ? Rng.Range(0.05f, 0.2f) : Rng.Range(0.3f, 1f));
            Shine(on);
        }
    }

    private protected void Shine(bool on)
    {
        _light.Enabled = on;
        if (_lamp != null)
            _lamp.Materials = on ? _lit : _dark;
    }
}
