/*
 * Throws a grenade from the muzzle, or from in front of a wall that the barrel reaches through;
 * `Init` then gives it its push.
 */
namespace Drossen;

public sealed class HandGrenadeGadget() : DeployingGadget("HandGrenade", "Gadgets/grenade-thrown")
{
    protected override Vector3 Place => Walls.Muzzle(_owner, _owner.ShootStartPoint.Position.Y);

    protected override void OnDeployed(SceneObject deployed) => deployed.Get<HandGrenade>()!.Init(_owner);
}
