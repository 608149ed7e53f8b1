/*
 * Replaces the gun component together with its visible model, and answers the gun's events with
 * sparks, recoil and reload animations. A swap keeps a fixed order: the reload is interrupted
 * while PrimaryWeapon is still the old gun, then that is detached, the new one attached, the jam
 * cleared and the drawing time started.
 */
namespace Drossen;

/// <summary>The weapon in his hands: attaching and removing it, and what is seen when it fires.</summary>
public sealed partial class PlayerShoot
{
    private void OnPrimaryWeaponSwap(string weaponId)
    {
        InterruptReload();
        Detach();
        Attach(weaponId);
        ClearJam();
        StartSwap();
    }

    private void OnShootingWeaponDropped(string weaponId)
    {
        // Dropping a weapon other than the one in his hands changes nothing here.
        if (PrimaryWeapon?.Id != weaponId)
            return;
        Detach();
        ShowModel();
    }

    private void Attach(string id)
    {
        PrimaryWeapon = Registry<Gun>.Attach(Object, id);
        // Comes before the null check, so that the old model disappears even if the id yields no
        // gun.
        ShowModel();
        if (PrimaryWeapon == null)
            return;
        _kick = GameData.GetWeaponData(id)!.vibrationForce;
        PrimaryWeapon.Init(_playerMain, Inventory.Instance.GetAmmo(id), true);
        PrimaryWeapon.OnShoot.Add(OnShoot);
        PrimaryWeapon.OnReloadStart.Add(OnReloadStart);
        PrimaryWeapon.OnReloadEnd.Add(OnReloadEnd);
        // An interrupted reload has to end the animation and hide the bar just as a finished one
        // does.
        PrimaryWeapon.OnReloadInterrupted.Add(OnReloadEnd);
    }

    /// <summary>The old weapon's component still exists until the end of the frame, so its events are cleared.</summary>
    private void Detach()
    {
        if (PrimaryWeapon == null)
            return;
        PrimaryWeapon.OnShoot.Clear();
        PrimaryWeapon.OnReloadStart.Clear();
        PrimaryWeapon.OnReloadEnd.Clear();
        PrimaryWeapon.OnReloadInterrupted.Clear();
        PrimaryWeapon.WithdrawAdvice();
        PrimaryWeapon.Destroy();
        PrimaryWeapon = null;
    }

    private void ShowModel()
    {
        _weaponModel?.Object.Destroy();
        _weaponModel = PrimaryWeapon == null ? null : Templates.Create<PlayerWeaponModel>("Objects/WeaponsCarried/" + PrimaryWeapon.Id, _weaponContainer);
    }

    private void OnShoot()
    {
        // This shot has used up the click. Otherwise ReadTrigger could count it again within
        // CLICK_MEMORY.
        _clickedAt = double.NegativeInfinity;
        _weaponModel?.ShootSparks.Play();
        _recoil.Kick(_kick);
        RiskJam(PrimaryWeapon!);
        if (LeavesItToBlade)
            PrimaryWeapon!.SayNoneLeft();        // the gun is lowered now, so the player would not hear that it is empty
    }

    private void OnReloadStart()
    {
        _playerMain.Animator.Trigger("reloadingStart");
        // A gun that is loaded round by round drops no magazine.
        if (!PrimaryWeapon!.SingleRoundReload)
            _magazine.Play();
        EventManager.OnReloadBarShowRequest.Dispatch(PrimaryWeapon!.GetReloadTime());
    }

    private void OnReloadEnd()
    {
        _playerMain.Animator.Trigger("reloadingEnd");
        EventManager.OnReloadBarHideRequest.Dispatch();
    }

    private void PoseWeapon(Vector3 position, Vector3 angles)
    {
        _weaponContainer.Transform.LocalPosition = position;
        _weaponContainer.Transform.LocalAngles = angles;
    }
}
