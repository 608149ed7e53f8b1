/*
 * Drives the light, the rotating part and the trigger of a standing turret, on top of the search
 * and the ammunition count that it inherits. The search reports to `OnSearched` about three times
 * a second, which changes between a blinking and a steady light. `Attend` runs in each frame that
 * is not paused, and turns and fires. The last round leads to `Dismiss`, which puts the turret
 * back into the pool.
 */
namespace Drossen;

/// <summary>Turns to the nearest enemy that it sees, and fires until it is empty.</summary>
public sealed class AutoTurret : ArmedGadget
{
    private const float BLINK_DELAY = 0.5f, IDLE_ROTATION_SPEED = 50;

    internal Renderer _lightRenderer = null!;
    internal Transform _rotatingPart = null!;
    internal float _deploymentTime;
    private Vector3 _aimingDirection;
    private Routine? _blinkRoutine;

    public override float Heading => _rotatingPart.Yaw;
    public override Vector3 AimingDirection => _aimingDirection;
    protected override float Delay => _deploymentTime;
    protected override Vector3 Eye => Transform.Position;

    protected override void OnEnable()
    {
        base.OnEnable();
        _lightRenderer.Material = SharedMaterials.EnvironmentMaterialEmissiveBlue;
        // Assigned outright and not with `??=`: `StopAll` in `OnDisable` ends the old routine but
        // leaves its handle in this field.
        _blinkRoutine = Run(Blink());
    }

    private IEnumerator<Wait> Blink()
    {
        while (true)
        {
            yield return Wait.Seconds(BLINK_DELAY);
            _lightRenderer.Material = _lightRenderer.Material == SharedMaterials.EnvironmentMaterialLighter ? SharedMaterials.EnvironmentMaterialEmissiveBlue : SharedMaterials.EnvironmentMaterialLighter;
        }
    }

    /// <summary>Its light is steady while it has somebody in sight.</summary>
    protected override void OnSearched(bool found)
    {
        if (!found)
        {
            _blinkRoutine ??= Run(Blink());
            return;
        }
        Stop(_blinkRoutine);
        // Null means that no blinking runs, so that `??=` above starts one routine and not another
        // at each search without a result.
        _blinkRoutine = null;
        _lightRenderer.Material = SharedMaterials.EnvironmentMaterialEmissiveBlue;
    }

    protected override void Attend(AbstractEnemy? target)
    {
        // Without a target it sweeps at 50 degrees per second, a full turn in 7.2 seconds.
        if (target == null)
            _rotatingPart.Yaw += IDLE_ROTATION_SPEED * Time.Delta;
        else
        {
            _aimingDirection = Misc.Direction(Transform.Position, target.Transform.Position);
            _rotatingPart.Yaw = Angle.Of(Angle.Look(_aimingDirection)).Y;
        }
        HoldTrigger(target != null);
    }

    protected override void Dismiss()
    {
        // Releases the trigger and gives back the counter while the turret is still in the world;
        // only then may the object go to the pool.
        base.Dismiss();
        GadgetsPool.Instance.AddToPool(Object);
    }
}
