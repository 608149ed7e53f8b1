namespace Drossen;

/// <summary>A lamp of the woods, dark until the electricity is switched on. Lamps nearer to the player come on earlier.</summary>
public sealed class WoodsLamp : Component
{
    private const float SPEED = 45, BLINK = 0.12f;

    internal Renderer _pole = null!;
    internal Light _light = null!;
    internal AudioSource _audioSource = null!;

    protected override void OnCreate() => EventManager.OnWoodsElectricitySwitchedOn.Add(() => Run(LightUp()));

    private IEnumerator<Wait> LightUp()
    {
        yield return Wait.Seconds(Vector3.Distance(Transform.Position, PlayerMain.Instance.Transform.Position) / SPEED + Rng.Range(0, BLINK));
        SfxManager.Instance.PlayOneShot(_audioSource, "Environment/switch-on", ignoreMinTimePassed: true);
        _pole.Model = "PowerPoleLit";
        _light.Enabled = true;
    }
}
