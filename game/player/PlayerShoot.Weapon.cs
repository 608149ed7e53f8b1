namespace Drossen;

/// The weapon in his hands: attaching and removing it, and what is seen when it fires.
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
        if (primaryWeapon?.id != weaponId)
            return;
        Detach();
        ShowModel();
    }

    private void Attach(string id)
    {
        primaryWeapon = Registry<Gun>.Attach(Object, id);
        ShowModel();
        if (primaryWeapon == null)
            return;
        _kick = GameData.GetWeaponData(id)!.vibrationForce;
        primaryWeapon.Init(_playerMain, Inventory.Instance.GetAmmo(id), true);
        primaryWeapon.OnShoot.Add(OnShoot);
        primaryWeapon.OnReloadStart.Add(OnReloadStart);
        primaryWeapon.OnReloadEnd.Add(OnReloadEnd);
        primaryWeapon.OnReloadInterrupted.Add(OnReloadEnd);
    }

    /// The old weapon's component still exists until the end of the frame, so its events are cleared.
    private void Detach()
    {
        if (primaryWeapon == null)
            return;
        primaryWeapon.OnShoot.Clear();
        primaryWeapon.OnReloadStart.Clear();
        primaryWeapon.OnReloadEnd.Clear();
        primaryWeapon.OnReloadInterrupted.Clear();
        primaryWeapon.WithdrawAdvice();
        primaryWeapon.Destroy();
        primaryWeapon = null;
    }

    private void ShowModel()
    {
        _weaponModel?.Object.Destroy();
        _weaponModel = primaryWeapon == null ? null : Templates.Create<PlayerWeaponModel>("Objects/WeaponsCarried/" + primaryWeapon.id, _weaponContainer);
    }

    private void OnShoot()
    {
        _clickedAt = double.NegativeInfinity;
        _weaponModel?.shootSparks.Play();
        _recoil.Kick(_kick);
        RiskJam(primaryWeapon!);
        if (LeavesItToBlade)
            primaryWeapon!.SayNoneLeft();        // the gun is lowered now, so the player would not hear that it is empty
    }

    private void OnReloadStart()
    {
        _playerMain.animator.Trigger("reloadingStart");
        if (!primaryWeapon!.singleRoundReload)
            _magazine.Play();
        EventManager.OnReloadBarShowRequest.Dispatch(primaryWeapon!.GetReloadTime());
    }

    private void OnReloadEnd()
    {
        _playerMain.animator.Trigger("reloadingEnd");
        EventManager.OnReloadBarHideRequest.Dispatch();
    }

    private void PoseWeapon(Vector3 position, Vector3 angles)
    {
        _weaponContainer.Transform.LocalPosition = position;
        _weaponContainer.Transform.LocalAngles = angles;
    }
}
