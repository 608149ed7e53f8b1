/*
 * Turns hits into a glow. Each blow lights the receiver and restarts a short timer, which darkens
 * it again when no further blow arrives in time. Blows do not lower its life.
 */
namespace Drossen;

/// <summary>Glows while the beam hits it, and never breaks.</summary>
public abstract class RoomLaserReceiver : Component, IKillable
{
    private const float SWITCH_LIGHT_OFF_DELAY = 0.25f;

    internal int _life = 1;
    internal Renderer _emissiveMeshRenderer = null!;
    internal Light _receivingLight = null!;
    private Routine? _switchLightOffRoutine;

    public int Life => _life;

    protected override void OnCreate() => Glow(false);

    private void Glow(bool on)
    {
        _emissiveMeshRenderer.Material = on ? SharedMaterials.EnvironmentMaterialEmissiveBlue : SharedMaterials.EnvironmentMaterialLighter;
        _receivingLight.Enabled = on;
    }

    public void Take(in Blow blow)
    {
        Glow(true);
        // An earlier timer left running would darken the receiver 0.25 seconds after its own blow,
        // even while the beam still strikes.
        Stop(_switchLightOffRoutine);
        _switchLightOffRoutine = Run(SwitchLightOff());
    }

    public void TakeBlast(in Blow blast, float radius) { }

    private IEnumerator<Wait> SwitchLightOff()
    {
        yield return Wait.Seconds(SWITCH_LIGHT_OFF_DELAY);
        Glow(false);
    }
}
