namespace Drossen;

public sealed class HandGrenadeGadget() : DeployingGadget("HandGrenade")
{
    protected override Vector3 Place => _owner.shootStartPoint.Position;

    protected override void OnDeployed(SceneObject deployed) => deployed.Get<HandGrenade>()!.Init(_owner);
}
