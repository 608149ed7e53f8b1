/*
 * Gives the base turret its hint and its gun, which is loaded with the turret's own _totAmmo.
 */
namespace Drossen;

public sealed class MachineGunTurret : AbstractTurret
{
    protected override void OnCreate()
    {
        base.OnCreate();
        _hint = GameData.Locale.useMachineGunTurretMessage;
        _weapon = Get<MachineGunForInteractableTurret>()!;
        _weapon.Init(this, _totAmmo, isPlayerPrimaryWeapon: false);
    }
}
