/*
 * Parents the player to a turret, keeps him at a fixed offset from it for a moment, and puts him
 * back on cancel or game over. UsingTurret tells the rest of the class to ignore movement keys and
 * dashes. PrepareTurretUse must run first: it stores the parent to return to.
 */
namespace Drossen;

/// <summary>While he uses a turret he moves with it.</summary>
public sealed partial class PlayerMovements
{
    private const float TURRET_APPROACH_SPEED = 2, TURRET_DISTANCE = 2;

    private SceneObject? _originalParent;
    private Routine? _useTurret;

    public bool UsingTurret { get; private set; }

    private void PrepareTurretUse()
    {
        _originalParent = Object.Parent;
        EventManager.OnPlayerUseTurretRequest.Add(OnPlayerUseTurretRequest);
        EventManager.OnPlayerUseTurretCancel.Add(OnPlayerUseTurretCancel);
    }

    private void OnPlayerUseTurretRequest(SceneObject turret)
    {
        Object.SetParent(turret);
        Transform.LocalRotation = Quaternion.Identity;
        if (_playerMain.PrimaryWeapon is { TriggerPulled: true })
            return;
        Stop(_useTurret);
        _useTurret = Run(UseTurret());
    }

    private IEnumerator<Wait> UseTurret()
    {
        _movements = Vector3.Zero;
        UsingTurret = true;
        // t grows by 2 per second, so his place is set again in each frame for about 0.5 s.
        for (float t = 0; t < 1; t += TURRET_APPROACH_SPEED * Time.Delta)
        {
            Transform.LocalPosition = new(0, 0, -TURRET_DISTANCE);
            yield return Wait.Frame;
        }
    }

    private void OnPlayerUseTurretCancel()
    {
        Stop(_useTurret);
        LeaveTurret();
    }

    private void LeaveTurret()
    {
        Object.SetParent(_originalParent);
        Object.Keep();
        Transform.LocalAngles = Vector3.Zero;
        UsingTurret = false;
    }
}
